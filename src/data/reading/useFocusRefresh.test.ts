import { renderHook } from '@testing-library/react-native'
import { useFocusRefresh } from './useFocusRefresh'

it.each([
  { isActive: true, readings: 1 },
  { isActive: false, readings: 0 },
])('reads an offer again $readings times on return when active is $isActive', async ({ isActive, readings }) => {
  const listeners: Record<string, () => void> = {}
  const addListener = (event: string, listener: () => void) => {
    listeners[event] = listener
    return () => {}
  }
  const read = { mutate: jest.fn(async () => {}), isLoading: false }
  await renderHook(() => useFocusRefresh(isActive, read, addListener))

  listeners.focus?.()
  expect(read.mutate).not.toHaveBeenCalled()
  listeners.blur?.()
  listeners.focus?.()
  expect(read.mutate).toHaveBeenCalledTimes(readings)
})
