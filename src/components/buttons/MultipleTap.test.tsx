import { act, fireEvent, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderApp } from '../../../tests/render'
import { MultipleTap } from './MultipleTap'

jest.useFakeTimers()

it.each([
  { pauses: [], runs: 0 },
  { pauses: [300], runs: 1 },
  { pauses: [100, 100, 100], runs: 1 },
  { pauses: [600], runs: 0 },
])('taps with the pauses $pauses run the action $runs times', async ({ pauses, runs }) => {
  const onPress = jest.fn()
  await renderApp(
    <MultipleTap onPress={onPress}>
      <Text>Verze</Text>
    </MultipleTap>,
  )
  await fireEvent.press(screen.getByText('Verze'))
  for (const pause of pauses) {
    await act(async () => jest.advanceTimersByTime(pause))
    await fireEvent.press(screen.getByText('Verze'))
  }
  await act(async () => jest.advanceTimersByTime(1000))
  expect(onPress).toHaveBeenCalledTimes(runs)
})
