import { PRICE_FORM } from './watchdogForm'

it.each([
  { price: '1 000', message: undefined },
  { price: '12.5', message: undefined },
  { price: '', message: 'Hodnota je povinná' },
  { price: ' ', message: 'Hodnota je povinná' },
  { price: '12,5', message: 'Cena musí být číslo' },
  { price: 'Infinity', message: 'Cena musí být číslo' },
  { price: '0.5', message: 'Cena musí být vyšší než 0' },
])('the price "$price" says $message', ({ price, message }) => {
  const form = { NOTE: '', PRICE: price, PERIOD: 'ONE_TIME', BALANCE: 'PRICE_FALL' }
  expect(PRICE_FORM.safeParse(form).error?.issues[0]?.message).toBe(message)
})
