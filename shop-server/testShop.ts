import { randomUUID } from 'node:crypto'
import type { SendOrderBody } from '@/api/records/order'
import { connectPhone } from './connectPhone.ts'
import { type RunningShop, startShop } from './startShop.ts'

/** One shop for a test file; each test opens a fresh environment of it. */
export const openTestShop = () => {
  let shop: RunningShop
  beforeAll(async () => {
    shop = await startShop()
  })
  afterAll(() => shop.close())

  return {
    getUrl: () => shop.url,
    open: () => {
      const doors = shop.environment(randomUUID())
      return { doors, phone: connectPhone(doors.apiUrl) }
    },
  }
}

export type Phone = ReturnType<typeof connectPhone>

/** The first customer of the sample shop. */
export const signIn = (phone: Phone) => phone.send('POST 1.0/user/login', { body: SAMPLE_LOGIN })

export const SAMPLE_LOGIN = { login: 'jana', password: 'heslo123' }

/** What can be put into the cart at any time. */
export const findGoods = async (phone: Phone, categoryId = 'notebooky') => {
  const { data } = await phone.send('POST 1.2/categories/:categoryId/products', {
    params: { categoryId },
    query: '?page=1&pageSize=200',
    body: { selectedFilters: [] },
  })
  return data.items.filter(({ sellingState, timeLimitedOffer }) => sellingState === 'SALEABLE' && !timeLimitedOffer)
}

export const findProduct = async (phone: Phone) => {
  const [product] = await findGoods(phone)
  if (!product) {
    throw new Error('The sample shop has nothing to sell')
  }
  return product
}

export const fillCart = async (phone: Phone, count = 1) => {
  const product = await findProduct(phone)
  await phone.send('POST 1.0/cart', { body: [{ productId: product.id, count }] })
  return product
}

const ORDER: SendOrderBody = {
  isCompany: false,
  note: '',
  telephone: '+420601000000',
  email: 'jana@example.com',
  firstName: 'Jana',
  lastName: 'Nová',
  payTypeId: '',
  paymentCode: '',
  billingAddress: {
    city: 'Praha',
    street: 'Dlouhá 1',
    zipCode: '11000',
    countryId: 0,
    firstName: 'Jana',
    lastName: 'Nová',
  },
  deliveryAddressId: 'x',
  heurekaDisapproval: false,
  customerCode: '',
  cardPaidOrders: [],
  marketingAgreement: null,
}

export const orderForPickup = async (phone: Phone, productId: string) => {
  await phone.send('POST 1.0/cart', { body: [{ productId, count: 1 }] })
  return orderCart(phone)
}

/** Orders what the cart holds for pickup, in a store of the shop or at a partner's, paid by card. */
export const orderCart = async (phone: Phone, network = 'RYX') => {
  const { data: points } = await phone.send('POST 1.0/order/pickuppoints', { body: { selectedFilters: [network] } })
  const point = points.items[1]
  const deliveryTypeId = String(point?.transportTypeGroupId)
  await phone.send('GET 1.0/shops/:shopId', { params: { shopId: point?.id ?? '' } })
  const payTypes = await phone.send('POST 1.0/order/deliverytypes/:deliveryTypeId/paytypes', {
    params: { deliveryTypeId },
  })
  const card = payTypes.data.find(({ id }) => id.startsWith('PT.18-'))
  const body = { ...ORDER, deliveryTypeId, payTypeId: card?.id ?? '', paymentCode: card?.paymentCode ?? '' }
  const { data } = await phone.send('POST 1.1/order/send', { body })
  return { ...data, point, card }
}
