import { handleCreditCardPay } from './handleCreditCardPay'

it.each([
  {
    when: 'the payment page was shown',
    url: 'https://pay.example/1',
    open: async () => {},
    opened: 1,
    result: { status: 'SUCCESS' },
  },
  {
    when: 'it could not be opened',
    url: 'https://pay.example/1',
    open: () => Promise.reject(new Error('No browser')),
    opened: 1,
    result: { status: 'FAIL', error: 'Platba nebyla zaplacena' },
  },
  {
    when: 'there is none',
    url: '',
    open: async () => {},
    opened: 0,
    result: { status: 'FAIL', error: 'Chybí platební brána.' },
  },
])('answers when $when', async ({ url, open, opened, result }) => {
  const openLink = jest.fn(open)
  expect(await handleCreditCardPay(openLink, url)).toEqual(result)
  expect(openLink).toHaveBeenCalledTimes(opened)
})
