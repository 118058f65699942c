import { log } from '@/core/log'
import { getLoggedUrl } from './getLoggedUrl'
import { describeAnswer, type RequestRecord, type ShopResponse } from './RequestFailure'

// Neither bodies nor headers: they hold passwords, cookies, the signing hash and all that customers tell the shop.

export const logRequest = ({ url, method }: RequestRecord) =>
  log.debug(`Making "${method}" request to "${getLoggedUrl(url)}".`)

export const getResponseLogInfo = (response: ShopResponse) =>
  `Response for "${getLoggedUrl(response.config.url)}" of type "${response.config.method}", ${describeAnswer(response)}`
