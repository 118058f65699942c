import { fireEvent, screen } from '@testing-library/react-native'
import { Dimensions } from 'react-native'
import { renderApp } from '../../../tests/render'
import { Slider } from './Slider'

const TRACK = Dimensions.get('window').width - 80
const LOWER = 'Nejnižší hodnota'
const UPPER = 'Nejvyšší hodnota'

it.each([
  { thumb: LOWER, distance: TRACK / 10, result: [300, 800] },
  { thumb: LOWER, distance: -TRACK, result: [0, 800] },
  { thumb: LOWER, distance: TRACK, result: [800, 800] },
  { thumb: UPPER, distance: -TRACK, result: [200, 200] },
  { thumb: UPPER, distance: TRACK, result: [200, 1000] },
])('$thumb dragged by $distance gives $result', async ({ thumb, distance, result }) => {
  const onValuesChange = jest.fn()
  await renderApp(<Slider min={0.5} max={1000} values={[200, 800]} onValuesChange={onValuesChange} />)
  await fireEvent(screen.getByLabelText(thumb), 'responderGrant', { nativeEvent: { pageX: 100 } })
  await fireEvent(screen.getByLabelText(thumb), 'responderMove', { nativeEvent: { pageX: 100 + distance } })
  expect(onValuesChange).toHaveBeenCalledWith(result)
})

it('moves by a hundredth of its scale for a screen reader', async () => {
  const onValuesChange = jest.fn()
  await renderApp(<Slider min={0} max={1000} values={[200, 800]} onValuesChange={onValuesChange} />)
  const thumb = screen.getByRole('adjustable', { name: UPPER, value: { text: '800' } })
  await fireEvent(thumb, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } })
  expect(onValuesChange).toHaveBeenCalledWith([200, 790])
})
