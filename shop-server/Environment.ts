import type { DeliveryAddressRecord } from '@/api/records/address'
import type { ComplaintRecord, VoucherRecord } from '@/api/records/afterSales'
import type { BonusClubTransactionItem } from '@/api/records/bonusClub'
import type { CartDiscount } from '@/api/records/cart'
import type { WebConfig } from '@/api/records/config'
import type { MarketingSettings } from '@/api/records/marketing'
import type { NotificationItem } from '@/api/records/notification'
import type { OrderRecord } from '@/api/records/order'
import type { UserData } from '@/api/records/user'
import type { UserProductList } from '@/api/records/userList'
import type { WatchDogItem } from '@/api/records/watchdog'
import type { SampleCustomer } from '../fixtures/SampleShop.ts'
import type { Catalogue } from './catalogue/Catalogue.ts'
import type { Post } from './community/discussions.ts'
import { addSampleReviews, type StoredReview } from './community/reviews.ts'
import { addSampleContributions } from './community/sampleContributions.ts'
import type { ReceivedRequest, ToldAnswer } from './doors.ts'
import { addSampleAfterSales } from './orders/sampleAfterSales.ts'
import { createSampleOrders } from './orders/sampleOrders.ts'

export type CartLine = {
  productId: string
  count: number
  /** The chosen parts of a configured product. */
  partIds: string[]
  /** By group of services, the one that was chosen. */
  services: Record<string, { optionId: string; reducedMode: boolean }>
  /** Paid partly with points. */
  reducedMode: boolean
}

/** What a customer has, and what a guest has as long as the session lasts. */
export type Belongings = {
  cart: CartLine[]
  vouchers: CartDiscount[]
  blockedUntil: number | null
  /** Product ids, the newest first. */
  visitedIds: string[]
}

export type ProductListEntry = { productId: string; commentary?: string; quantity: number }

export type Account = Belongings & {
  login: string
  password: string
  data: Omit<UserData, 'menuItems'>
  addresses: DeliveryAddressRecord[]
  marketing: MarketingSettings
  notifications: NotificationItem[]
  /** Of loyalty points, the newest first. */
  pointMovements: BonusClubTransactionItem[]
  /** The newest first. */
  complaints: ComplaintRecord[]
  receivedVouchers: VoucherRecord[]
  /** The newest first. */
  favoriteIds: string[]
  comparedIds: string[]
  lists: (Pick<UserProductList, 'id' | 'title' | 'commentary' | 'visibility'> & { entries: ProductListEntry[] })[]
  watchdogs: (Omit<WatchDogItem, 'product' | 'availability' | 'lastPrice'> & { productId: string })[]
}

export type Session = {
  cookies: Record<string, string>
  account?: Account
  guest: Belongings
  /** The store that was looked at last: an order for pickup names only the network. */
  shopId?: string
}

/** An order as it was placed; its state follows from the clock when it is read. */
export type PlacedOrder = {
  record: OrderRecord
  owner: Belongings
  placed: number
  pickupAsked: number | null
  cancelled?: number
  /** When the bank tells the shop of the payment. */
  paidFrom?: number
  /** Keeps a sample order at the stage that it had so many milliseconds after its placing. */
  age?: number
}

/** One copy of the shop with a state of its own. */
export type Environment = {
  name: string
  catalogue: Catalogue
  /** When it began, by the real clock. */
  opened: number
  clockOffset: number
  now: () => number
  configuration: WebConfig
  sessions: Map<string, Session>
  accounts: Account[]
  /** The newest first. */
  orders: PlacedOrder[]
  /** By product; the sample ones are written when they are first read. */
  reviews: Map<string, StoredReview[]>
  /** By product or article, in the same way. */
  posts: Map<string, Post[]>
  requests: ReceivedRequest[]
  toldAnswers: ToldAnswer[]
  uploads: Map<string, { type: string; content: ArrayBuffer }>
}

export const createEmptyCart = (): Omit<Belongings, 'visitedIds'> => ({ cart: [], vouchers: [], blockedUntil: null })

export const createBelongings = (): Belongings => ({ ...createEmptyCart(), visitedIds: [] })

export const createAccount = (customer: Pick<Account, 'login' | 'password' | 'data'> & Partial<Account>): Account => ({
  ...createBelongings(),
  addresses: [],
  marketing: {
    ryxClubMember: false,
    sendRyxClubInfo: false,
    email: false,
    sms: false,
    questionnaires: false,
    plimMagNews: false,
  },
  notifications: [],
  pointMovements: [],
  complaints: [],
  receivedVouchers: [],
  favoriteIds: [],
  comparedIds: [],
  lists: [],
  watchdogs: [],
  ...customer,
})

const createSampleAccount = (customer: SampleCustomer) =>
  createAccount({ ...structuredClone(customer), marketing: { ...ALL_MARKETING } })

const ALL_MARKETING: MarketingSettings = {
  ryxClubMember: true,
  sendRyxClubInfo: true,
  email: true,
  sms: false,
  questionnaires: true,
  plimMagNews: false,
}

export const createEnvironment = (name: string, catalogue: Catalogue): Environment => {
  const environment: Environment = {
    name,
    catalogue,
    opened: Date.now(),
    clockOffset: 0,
    now: () => Date.now() + environment.clockOffset,
    configuration: structuredClone(catalogue.sample.configuration),
    sessions: new Map(),
    accounts: catalogue.sample.customers.map(createSampleAccount),
    orders: [],
    reviews: new Map(),
    posts: new Map(),
    requests: [],
    toldAnswers: [],
    uploads: new Map(),
  }
  environment.orders = createSampleOrders(environment)
  addSampleAfterSales(environment)
  addSampleContributions(environment)
  addSampleReviews(environment)
  return environment
}
