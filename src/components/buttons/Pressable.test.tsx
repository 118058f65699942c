import { fireEvent, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { renderApp } from '../../../tests/render'
import { Pressable } from './Pressable'

let time = 0

it.each([
  { when: 'quick and on one spot', pause: 120, way: 5, pressed: ['row', 'row'] },
  { when: 'slow', pause: 400, way: 5, pressed: ['row', 'row', 'button below'] },
  { when: 'apart', pause: 120, way: 60, pressed: ['row', 'row', 'button below'] },
])('taps that are $when reach $pressed', async ({ pause, way, pressed }) => {
  const onPress = jest.fn()
  time += 10_000
  jest.spyOn(Date, 'now').mockImplementation(() => time)
  await renderApp(
    <View>
      {['row', 'button below'].map((name) => (
        <Pressable key={name} onPress={() => onPress(name)}>
          <Text>{name}</Text>
        </Pressable>
      ))}
    </View>,
  )
  const tap = (name: string, pageY: number) =>
    fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 100, pageY } })

  await tap('row', 500)
  await tap('row', 500)
  time += pause
  await tap('button below', 500 + way)
  expect(onPress.mock.calls.flat()).toEqual(pressed)
})

it('tells a phone that a pressed button is chosen', async () => {
  await renderApp(<Pressable role="button" aria-pressed aria-label="Oblíbené" />)
  expect(screen.getByRole('button', { name: 'Oblíbené' })).toBeSelected()
})
