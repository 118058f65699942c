import type { CartRecord } from '@/api/records/cart'
import { findGoods, openTestShop, type Phone, signIn } from '../../../shop-server/testShop'
import { applyChanges, CART_ITEM_CHANGER } from './cartChanges'

const { INC, DEC, NUL } = CART_ITEM_CHANGER

const shop = openTestShop()

const readCart = async (phone: Phone) => (await phone.send('GET 1.2/cart')).data
const add = (phone: Phone, productId: string, count: number) =>
  phone.send('POST 1.0/cart', { body: [{ productId, count }] })

const addServiceAndVoucher = async (phone: Phone, stockItemId: string) => {
  const options = (await readCart(phone)).items?.[0]?.sellingOptionGroups?.flatMap((group) => group.options)
  const sellingOptionId = options?.find(({ price }) => price)?.id ?? ''
  await phone.send('POST 1.0/cart/selling-option', { body: { sellingOptionId, stockItemId } })
  return phone.send('POST 1.0/cart/discount', { body: { code: 'RYX200' } })
}

const payByPoints = (phone: Phone, stockItemId: string) =>
  phone.send('POST 1.0/cart/price-mode', { body: [{ stockItemId, reducedPrice: true }] })

/** Everything that the basket shows of money, to the heller. */
const getPrices = ({ items = [], summaryPriceIncludingDiscount: { priceInMoney, priceInPoints } }: CartRecord) => ({
  total: priceInMoney.priceInclVat.toFixed(2),
  priceInPoints,
  lines: items
    .filter(({ count }) => count > 0)
    .map(({ product, count, prices, hooks = [] }) => [
      product.id,
      count,
      prices.totalPrice.priceInMoneyInclVat.toFixed(2),
      hooks.map((hook) => [hook.count, hook.prices.totalPrice?.priceInMoneyInclVat.toFixed(2)]),
    ]),
})

describe.each([
  { means: 'a service and a voucher', categoryId: 'notebooky', use: addServiceAndVoucher, lines: 3 },
  { means: 'points', categoryId: 'prislusenstvi', use: payByPoints, lines: 2 },
])('a basket with $means', ({ categoryId, use, lines }) => {
  it.each([
    { press: 'plus', changer: INC, count: 3 },
    { press: 'minus', changer: DEC, count: 1 },
    { press: 'cross', changer: NUL, count: 0 },
  ])('shows at once the prices that the shop sends after a press on $press', async ({ changer, count }) => {
    const { phone } = shop.open()
    await signIn(phone)
    const [id = '', otherId = ''] = (await findGoods(phone, categoryId))
      .filter(({ priceInfo }) => priceInfo.priceWithPoints?.priceInPoints)
      .map((product) => product.id)
    await add(phone, id, 2)
    await add(phone, otherId, 1)
    expect((await use(phone, id)).status).toBe(200)

    const before = await readCart(phone)
    expect(before.items).toHaveLength(lines)
    expect((await add(phone, id, count)).status).toBe(200)
    expect(getPrices(applyChanges(before, [{ productId: id, changer }]))).toEqual(getPrices(await readCart(phone)))
  })
})
