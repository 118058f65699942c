import { randomUUID } from 'node:crypto'
import { z } from 'zod'
import type { DeliveryAddressRecord, NewDeliveryAddress } from '@/api/records/address'
import type { MarketingSettings } from '@/api/records/marketing'
import type { BillingData, UserData, UserMenuItemCount } from '@/api/records/user'
import type { Endpoints } from '../Call.ts'
import { listThreadsWith } from '../community/discussions.ts'
import { listReviewsOf } from '../community/reviews.ts'
import type { Account, Environment } from '../Environment.ts'
import { isOpen, readOrders } from '../orders/orders.ts'
import { getPage } from '../paging.ts'
import { ShopFailure } from '../ShopFailure.ts'
import { checkFiles, keepUpload, unsupportedFile } from '../uploads.ts'

const newAddress = z.object({
  addressee: z.string(),
  street: z.string(),
  city: z.string(),
  zipCode: z.string(),
  countryId: z.string(),
  telephone: z.string().nullable(),
  email: z.string().nullable(),
  fax: z.string().nullable(),
  complementaryNote: z.string().nullable(),
  isBillingAddress: z.boolean(),
})
const newAddresses: z.ZodType<NewDeliveryAddress[]> = z.array(newAddress)
const changedAddresses: z.ZodType<DeliveryAddressRecord[]> = z.array(newAddress.extend({ id: z.string() }))
/** The application also sends back the fields that it does not know. */
const marketingSettings: z.ZodType<MarketingSettings> = z.looseObject({
  ryxClubMember: z.boolean(),
  sendRyxClubInfo: z.boolean(),
  email: z.boolean(),
  sms: z.boolean(),
  questionnaires: z.boolean(),
  plimMagNews: z.boolean(),
})
export const personFields = {
  email: z.string().min(1),
  firstName: z.string(),
  lastName: z.string(),
  telephone: z.string(),
  street: z.string(),
  city: z.string(),
  zipCode: z.string(),
  countryId: z.string(),
}
const billingData: z.ZodType<BillingData> = z.object({
  ...personFields,
  password: z.string(),
  companyDTO: z.object({ companyName: z.string(), vatPayer: z.boolean() }).nullable(),
})

const countMenuItems = (environment: Environment, account: Account): UserMenuItemCount[] => {
  const orders = readOrders(environment, account)
  const all = (type: UserMenuItemCount['type'], { length }: unknown[]) => ({
    type,
    allCount: length,
    activeCount: length,
  })

  return [
    { type: 'ORDERS', allCount: orders.length, activeCount: orders.filter(isOpen).length },
    all('PRODUCT_LISTS', account.lists),
    all('FAVORITE_PRODUCTS', account.favoriteIds),
    all('PRICES_AND_NEWS_MONITORING', account.watchdogs),
    all('REVIEWS', listReviewsOf(environment, account)),
    all('COMMENTS', listThreadsWith(environment, account)),
    all('DELIVERY_ADDRESSES', account.addresses),
  ]
}

const readUser = (environment: Environment, account: Account): UserData => ({
  ...account.data,
  menuItems: countMenuItems(environment, account),
})

const changeBilling = ({ data }: Account, { companyDTO, password, ...person }: BillingData) => {
  const { email, telephone, street, city, zipCode, countryId } = person
  Object.assign(data, person)
  if (data.deliveryAddress) {
    Object.assign(data.deliveryAddress, { email, telephone, street, city, zipCode, countryId })
  }
  if (companyDTO) {
    data.company = companyDTO
  }
}

export const accountEndpoints = {
  'GET 1.0/user/data': ({ environment, customer }) => readUser(environment, customer),
  'PATCH 1.0/user/data': ({ customer, read }) => {
    const billing = read(billingData)
    if (billing.email !== customer.data.email && billing.password !== customer.password) {
      // Not 401: the application would take that for the end of the session.
      throw new ShopFailure(422, 1005, 'Nesprávný login nebo heslo.')
    }
    changeBilling(customer, billing)
  },
  'POST 1.0/user/avatar': async ({ environment, customer, readForm }) => {
    const file = (await readForm()).get('file')
    if (!(file instanceof File) || file.type.startsWith('video/')) {
      throw unsupportedFile()
    }
    checkFiles([file])
    customer.data.avatar = await keepUpload(environment, file)
    return {}
  },

  'GET 1.0/user/deliveryAddresses': ({ customer }) => ({ items: customer.addresses }),
  'POST 1.0/user/deliveryAddresses': ({ customer, read }) => {
    const added = read(newAddresses).map((address) => ({ ...address, id: randomUUID() }))
    customer.addresses = [...customer.addresses, ...added]
    return added.map(({ id }) => id)
  },
  'PATCH 1.0/user/deliveryAddresses': ({ customer, read }) => {
    const changed = read(changedAddresses)
    customer.addresses = customer.addresses.map((address) => changed.find(({ id }) => id === address.id) ?? address)
  },
  'DELETE 1.0/user/deliveryAddresses': ({ customer, read }) => {
    const removedIds = read(z.array(z.string()))
    customer.addresses = customer.addresses.filter(({ id }) => !removedIds.includes(id))
  },

  'GET 1.0/user/marketing-settings': ({ customer }) => customer.marketing,
  'PATCH 1.0/user/marketing-settings': ({ customer, read }) => {
    customer.marketing = read(marketingSettings)
  },
  'GET 1.0/notifications/web': ({ customer }) => ({ items: customer.notifications }),
  'POST 1.0/notifications/web/read': ({ customer }) => {
    customer.notifications = customer.notifications.map((notification) => ({ ...notification, read: true }))
  },
  'GET 1.0/user/bonusClub': ({ customer, query }) => getPage(customer.pointMovements, query),
} satisfies Endpoints
