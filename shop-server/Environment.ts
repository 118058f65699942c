import type { DeliveryAddressRecord } from '@/api/records/address'
import type { ComplaintRecord, VoucherRecord } from '@/api/records/afterSales'
import type { BonusClubTransactionItem } from '@/api/records/bonusClub'
import type { CartDiscount } from '@/api/records/cart'
import type { WebConfig } from '@/api/records/config'
import type { DiscussionReportBody } from '@/api/records/discussion'
import type { MarketingSettings } from '@/api/records/marketing'
import type { NotificationItem } from '@/api/records/notification'
import type { OrderRecord } from '@/api/records/order'
import type { ReviewRecord } from '@/api/records/review'
import type { UserData } from '@/api/records/user'
import type { UserProductList } from '@/api/records/userList'
import type { WatchDogItem } from '@/api/records/watchdog'
import type { Catalogue } from './catalogue/Catalogue.ts'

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
  /** Loyalty points gained and spent, the newest first. */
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

export type Post = {
  id: string
  threadId: string
  parentId?: string
  /** The product or the article that the thread belongs to. */
  subjectId: string
  title?: string
  content: string
  alias: string
  avatar?: string
  author?: Account
  createdDate: number
  answerRequested: boolean
  authorEmployee: boolean
  /** A verified author of the magazine. */
  authorPlim: boolean
  disabled: boolean
  reports: (DiscussionReportBody & { login: string })[]
}

export type StoredReview = { record: Omit<ReviewRecord, 'product'>; productId: string; author?: Account }

export type ReceivedRequest = {
  time: number
  method: string
  version: string
  path: string
  query: string
  headers: Record<string, string>
  /** Whether the session cookie was one of this environment, a foreign one, or missing. */
  session: 'own' | 'foreign' | 'none'
  body: unknown
  status: number | null
}

/** What a test has told the shop to answer to the next calls of a path. */
export type ToldAnswer = {
  path: string
  method?: string
  times: number
  delay: number
  isServed: boolean
  status?: number
  body?: unknown
  text?: string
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
  /** Signing in then brings no cookies to a phone that has some: its guest's session becomes the customer's. */
  keepsSessions: boolean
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
