import { act, render, screen } from '@testing-library/react-native'
import { ToastHost, toast } from './toast'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('shows toasts one after the other, and equal ones once while they are in line', async () => {
  await render(<ToastHost />)
  await act(async () => {
    toast.show('Odhlášeni', 'SHORT')
    toast.show('Smazáno', 'SHORT')
    toast.show('Smazáno', 'SHORT')
    toast.show('Odhlášeni', 'LONG')
    toast.show('Smazáno', 'SHORT')
    toast.show('Smazáno', 'SHORT')
  })

  const seen: (string | undefined)[] = []
  for (let second = 0; second < 7; second++) {
    if (second === 5) {
      await act(async () => toast.show('Odhlášeni', 'SHORT'))
    }
    seen.push(screen.queryByText(/./)?.props.children)
    await act(async () => jest.advanceTimersByTime(1000))
  }
  expect(seen).toEqual(['Odhlášeni', 'Odhlášeni', 'Smazáno', 'Smazáno', undefined, 'Odhlášeni', 'Odhlášeni'])
})
