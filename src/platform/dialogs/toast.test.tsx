import { act, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { useKeyboardState } from 'react-native-keyboard-controller'
import { announce } from './announce'
import { ToastHost, toast } from './toast'

jest.mock('./announce', () => ({ announce: jest.fn() }))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('shows and says toasts one after the other, equal ones too, and leaves nothing over the page', async () => {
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
  expect(jest.mocked(announce).mock.calls).toEqual(['Odhlášeni', 'Smazáno', 'Smazáno'].map((text) => [text, 'high']))
  expect(screen.toJSON()).toBeNull()
})

it('stands above the keyboard, which would cover it', async () => {
  jest.mocked(useKeyboardState).mockReturnValue(336)
  await render(<ToastHost />)
  await act(async () => toast.show('Chyba připojení', 'SHORT'))
  const raised = screen.root?.queryAll(({ props }) => StyleSheet.flatten(props.style)?.bottom === 336)
  expect(raised).toHaveLength(1)
})
