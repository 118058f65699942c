import { act, render, screen } from '@testing-library/react-native'
import { ToastHost, toast } from './toast'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('shows toasts one after the other, equal ones too', async () => {
  await render(<ToastHost />)
  await act(async () => {
    toast.show('Odhlášeni', 'SHORT')
    toast.show('Odhlášeni', 'LONG')
    toast.show('Smazáno', 'SHORT')
  })

  const seen: (string | undefined)[] = []
  for (let second = 0; second < 9; second++) {
    seen.push(screen.queryByText(/./)?.props.children)
    await act(async () => jest.advanceTimersByTime(1000))
  }
  expect(seen).toEqual([...Array(6).fill('Odhlášeni'), 'Smazáno', 'Smazáno', undefined])
})
