import { log } from '@/core/log'
import type { RequestRecord, ShopResponse } from './RequestFailure'

/** The signing hash opens the server until midnight, so it is left out like cookies and passwords. */
const SECRET = /^(set-)?cookie$|^x-mobile-security-hash$|password|token/i

const write = (value: unknown) => JSON.stringify(value, (name, part) => (SECRET.test(name) ? undefined : part))

export const logRequest = ({ url, method, headers, data }: RequestRecord) =>
  log.debug(() => `Making "${method}" request to "${url}" with headers "${write(headers)}" and body "${write(data)}".`)

export const getResponseLogInfo = ({ status, headers, data, config: { url, method } }: ShopResponse) =>
  `Response for "${url}" of type "${method}", status "${status}", headers "${write(headers)}", data: ${write(data)}`
