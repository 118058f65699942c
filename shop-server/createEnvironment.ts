import type { MarketingSettings } from '@/api/records/marketing'
import type { SampleCustomer } from '../fixtures/SampleShop.ts'
import type { Catalogue } from './catalogue/Catalogue.ts'
import { addSampleContributions, addSampleReviews } from './community/sampleContributions.ts'
import { createAccount, type Environment } from './Environment.ts'
import { addSampleAfterSales } from './orders/sampleAfterSales.ts'
import { createSampleOrders } from './orders/sampleOrders.ts'

const ALL_MARKETING: MarketingSettings = {
  ryxClubMember: true,
  sendRyxClubInfo: true,
  email: true,
  sms: false,
  questionnaires: true,
  plimMagNews: false,
}

const createSampleAccount = (customer: SampleCustomer) =>
  createAccount({ ...structuredClone(customer), marketing: { ...ALL_MARKETING } })

/** As the shop is at its start, with all that its sample customers have done before. */
export const createEnvironment = (name: string, catalogue: Catalogue): Environment => {
  const environment: Environment = {
    name,
    catalogue,
    opened: Date.now(),
    clockOffset: 0,
    now: () => Date.now() + environment.clockOffset,
    configuration: structuredClone(catalogue.sample.configuration),
    keepsSessions: false,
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
