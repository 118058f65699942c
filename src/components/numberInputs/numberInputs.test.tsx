import { fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { MinMaxInput } from './MinMaxInput'
import { cleanNumber, SimpleNumberInput } from './SimpleNumberInput'

it.each([
  ['1500 Kč', ' Kč', '1500'],
  ['1500 Kč7', ' Kč', '1500'],
  ['05 Kč', ' Kč', '5'],
  ['-12', ' Kč', '12'],
  ['0 Kč', ' Kč', ''],
  ['40\u00a0000,50 Kč', ' Kč', '40000.50'],
  ['40000, Kč', ' Kč', '40000.'],
  [',5 Kč', ' Kč', '0.5'],
  ['1,5,5 Kč', ' Kč', ''],
  ['12x Kč', ' Kč', ''],
  ['1e999 Kč', ' Kč', ''],
  [' Kč', ' Kč', ''],
  ['27 " (+)', ' " (+)', '27'],
])('reads %p with the unit %p as %p', (text, suffix, number) => {
  expect(cleanNumber(text, suffix)).toBe(number)
})

it('starts from scratch when touched and shows what its owner makes of the number when left', async () => {
  const onChangeText = jest.fn()
  await renderApp(
    <SimpleNumberInput
      suffix=" Kč"
      defaultValue="1500"
      onChangeText={onChangeText}
      formatValueExternal={(text) => String(Math.min(Number(text), 1000))}
      testID="price"
    />,
  )
  const field = screen.getByTestId('price')
  await fireEvent(field, 'focus')
  expect(field).toHaveDisplayValue(' Kč')
  await fireEvent.changeText(field, '2000 Kč')
  expect(onChangeText.mock.calls).toEqual([[''], ['2000']])
  await fireEvent(field, 'blur')
  expect(field).toHaveDisplayValue('1\u00a0000 Kč')
  expect(onChangeText).toHaveBeenCalledTimes(2)
})

it('the ends of a range follow their owner', async () => {
  const { rerender } = await renderApp(<MinMaxInput min={10} max={100} />)
  await fireEvent.changeText(screen.getByLabelText('Od'), '500 Kč')
  await rerender(<MinMaxInput min={20} max={100} />)
  expect(screen.getByLabelText('Od')).toHaveDisplayValue('20 Kč')
})

it('takes a price as it is written in Czech, also while it is unfinished', async () => {
  const onChangeText = jest.fn()
  await renderApp(<SimpleNumberInput suffix=" Kč" onChangeText={onChangeText} testID="price" />)
  const field = screen.getByTestId('price')
  await fireEvent(field, 'focus')
  for (const [typed, shown] of [
    ['40000 Kč', '40\u00a0000 Kč'],
    ['40\u00a0000, Kč', '40\u00a0000, Kč'],
    ['40\u00a0000,5 Kč', '40\u00a0000,5 Kč'],
  ] as const) {
    await fireEvent.changeText(field, typed)
    expect(field).toHaveDisplayValue(shown)
  }
  expect(onChangeText.mock.calls.flat()).toEqual(['', '40000', '40000', '40000.5'])
})
