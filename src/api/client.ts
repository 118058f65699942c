import { DEFAULT_VERSION } from '@/core/environments'
import { log } from '@/core/log'
import { TimeUtils } from '@/core/TimeUtils'
import { http } from '@/platform/network/http'
import type { FormParts } from '@/platform/network/http.types'
import { getSession } from './clientSession'
import { decode, exchange, isAccepted } from './exchange'
import { getHeadersExtended, type SessionCookies } from './headers'
import type { RequestApiDef } from './REQUEST_API'
import { RequestFailure, type ShopResponse } from './RequestFailure'
import { isReadDropped } from './readCache'
import { runBackgroundRequest, runExclusiveRequest } from './requestLock'

export { connectSession } from './clientSession'
export { createRequestLock, hurryRequest, runExclusiveRequest } from './requestLock'

export const UNREADABLE_ANSWER = 'Při aktualizaci dat nastala chyba'
/** On Android a call without a limit can stay unanswered for ever. */
const TIME_LIMIT = 30 * TimeUtils.second

export const composeUrl = (base: string, version: string, path: string) => `${base}${version}/${path}`

/** The body as data, or nothing for an empty one. */
export const getData = <Answer>({ data, config }: ShopResponse<Answer>): Answer | undefined => {
  if (typeof data === 'object') {
    return data as Answer
  }
  if (data === '') {
    return undefined
  }
  void log.error(`Response for "${config.url}" could not be parsed as JSON.`)
  throw new Error(UNREADABLE_ANSWER)
}

const createMessage = (
  { url, method, data, headers, apiVersion = DEFAULT_VERSION, timeout = TIME_LIMIT }: RequestApiDef,
  ignoredErrorCodes?: readonly number[],
  version = apiVersion,
) => ({
  url: composeUrl(getSession().getEnvironmentUrl(), version, url),
  method,
  data,
  headers,
  timeout,
  metadata: { ignoredErrorCodes },
})

/** The store's way out: it does not wait for the lock. */
export const sendRequest = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  ignoredErrorCodes?: readonly number[],
  formerCookies?: SessionCookies,
) => exchange<Answer>(createMessage(definition, ignoredErrorCodes), formerCookies)

/** The way out of screens and providers. */
export const makeRequest = <Answer, Body = unknown>(
  definition: RequestApiDef<Answer, Body>,
  ignoredErrorCodes?: readonly number[],
  version?: string,
) =>
  runExclusiveRequest(async () =>
    getData(await exchange<Answer>(createMessage(definition, ignoredErrorCodes, version))),
  )

/** A customer who left while a read stood in line must not be refused for it. */
const read = async <Answer>(question: { url: string; method: 'GET' | 'POST'; data?: unknown }) =>
  isReadDropped(question.url)
    ? undefined
    : getData(await exchange<Answer>({ ...question, timeout: TIME_LIMIT, metadata: {} }))

/** Reads a full address. */
export const defaultFetcher = <Answer = unknown>(url: string) =>
  runExclusiveRequest(() => read<Answer>({ url, method: 'GET' }))

/** The same for what no page waits for. */
export const backgroundFetcher = <Answer = unknown>(url: string) =>
  runBackgroundRequest(url, () => read<Answer>({ url, method: 'GET' }))

/** Reads a full address whose question stands in the body: searches and filtered listings. */
export const postFetcher = <Answer = unknown>(url: string, data: unknown) =>
  runExclusiveRequest(() => read<Answer>({ url, method: 'POST', data }))

/** Uploads a form. A refused upload gives nothing: it neither fails nor signs out, whatever the status. */
export const makeFormDataRequest = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  ignoredErrorCodes: readonly number[] | undefined,
  version: string | undefined,
  form: FormParts,
): Promise<Answer | undefined> =>
  runExclusiveRequest(async () => {
    const message = createMessage(definition, ignoredErrorCodes, version)
    // The transport names the content type itself, together with the boundary of the parts.
    const { 'Content-Type': _, ...headers } = { ...getHeadersExtended(), ...definition.headers }
    const config = { ...message, method: 'POST', headers }
    http.clearCookieJar()
    const answer = await http.upload({ url: message.url, headers, form }).catch(() => {
      throw new RequestFailure(config)
    })
    return isAccepted(answer.status) ? getData<Answer>({ ...answer, data: decode(answer.text), config }) : undefined
  })
