import { act, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { ToastHost, toast } from './toast'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('shows and says toasts one after the other, equal ones too, and leaves nothing over the page', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockImplementation()
  await render(<ToastHost />)
  await act(async () => {
    toast.show('Odhlášeni', 'SHORT')
    toast.show('Smazáno', 'LONG')
    toast.show('Smazáno', 'SHORT')
  })

  const seen: (string | undefined)[] = []
  for (let second = 0; second < 8; second++) {
    seen.push(screen.queryByText(/./, { includeHiddenElements: true })?.props.children)
    await act(async () => jest.advanceTimersByTime(1000))
  }
  expect(seen).toEqual([...Array(2).fill('Odhlášeni'), ...Array(6).fill('Smazáno')])
  const options = { queue: true, priority: 'high' }
  expect(announce.mock.calls).toEqual(['Odhlášeni', 'Smazáno', 'Smazáno'].map((text) => [text, options]))
  expect(screen.toJSON()).toBeNull()
})
