import { log } from '@/core/log'
import { getRefusal, type RequestRecord, type ShopResponse } from './RequestFailure'

// Neither bodies nor headers: they hold passwords, cookies, the signing hash and all that customers tell the shop.

export const logRequest = ({ url, method }: RequestRecord) => log.debug(`Making "${method}" request to "${url}".`)

export const getResponseLogInfo = ({ status, data, config: { url, method } }: ShopResponse) =>
  `Response for "${url}" of type "${method}", status "${status}", data: ${JSON.stringify(getRefusal(data))}`
