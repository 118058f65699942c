import type { Endpoints } from '../Call.ts'
import { getPage } from '../paging.ts'

export const documentEndpoints = {
  'GET 1.0/insurance': ({ customer, query }) => getPage(customer.insurances, query),
  'GET 1.0/voucher': ({ customer, query }) => getPage(customer.receivedVouchers, query),
  'GET 1.0/voucher/:state': ({ customer, param, query }) =>
    getPage(
      customer.receivedVouchers.filter(({ state }) => state === param('state').toUpperCase()),
      query,
    ),
} satisfies Endpoints
