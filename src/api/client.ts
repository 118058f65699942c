import { DEFAULT_VERSION } from '@/core/environments'
import { log } from '@/core/log'
import { http } from '@/platform/network/http'
import type { FormParts } from '@/platform/network/http.types'
import { getSession, isForThisShop, untilAbandoned } from './calls/clientSession'
import { decode, exchange, guardHolder, isAccepted, proveCustomer, TIME_LIMIT } from './calls/exchange'
import { getHeadersExtended, type SessionCookies } from './calls/headers'
import { runBackgroundRequest, runExclusiveRequest, runRead, runUpload } from './calls/requestLock'
import type { RequestApiDef } from './REQUEST_API'
import { getLoggedUrl, RequestFailure, type ShopResponse } from './RequestFailure'
import { isReadDropped } from './readCache'

export const UNREADABLE_ANSWER = 'Při aktualizaci dat nastala chyba'

export const composeUrl = (base: string, version: string, path: string) => `${base}${version}/${path}`

/** The body as data, or nothing for an empty one. */
export const getData = <Answer>({ data, config }: ShopResponse<Answer>): Answer | undefined => {
  if (typeof data === 'object') {
    return data as Answer
  }
  if (data === '') {
    return undefined
  }
  void log.error(`Response for "${getLoggedUrl(config.url)}" could not be parsed as JSON.`)
  throw new Error(UNREADABLE_ANSWER)
}

/** Like `getData`, but never fails: an accepted write must not be sent again because its answer cannot be read. */
export const readAccepted = <Answer>(response: ShopResponse<Answer>) => {
  try {
    return getData(response)
  } catch {
    return undefined
  }
}

const createMessage = (
  { url, method, data, headers, isRead, apiVersion = DEFAULT_VERSION, timeout = TIME_LIMIT }: RequestApiDef,
  ignoredErrorCodes?: readonly number[],
  version = apiVersion,
) => ({
  url: composeUrl(getSession().getEnvironmentUrl(), version, url),
  method,
  data,
  headers,
  timeout,
  metadata: { ignoredErrorCodes, isRead },
})

/** For the store only: its calls do not stand in line. */
export const sendRequest = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  ignoredErrorCodes?: readonly number[],
  formerCookies?: SessionCookies,
) => exchange<Answer>(createMessage(definition, ignoredErrorCodes), formerCookies)

/** One call after the other, each with the cookies of the one before. */
export const sendInTurn = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  ignoredErrorCodes?: readonly number[],
  version?: string,
) => {
  // Made before the call stands in line, because staff can choose another shop meanwhile.
  const message = createMessage(definition, ignoredErrorCodes, version)
  const checkHolder = guardHolder(message)
  return runExclusiveRequest(() => {
    checkHolder()
    return exchange<Answer>(message)
  })
}

/** For calls whose answer is needed. Writes of screens go through `trySending`. */
export const makeRequest = async <Answer, Body = unknown>(
  ...call: Parameters<typeof sendInTurn<Answer, Body>>
): Promise<Answer | undefined> => getData(await sendInTurn<Answer, Body>(...call))

/** If the customer signs out while his read stands in line, the read is dropped. Sent all the same, it would be refused. */
const read = async <Answer>(question: { url: string; method: 'GET' | 'POST'; data?: unknown }) =>
  isReadDropped(question.url)
    ? undefined
    : getData(await exchange<Answer>({ ...question, timeout: TIME_LIMIT, metadata: { isRead: true } }))

/** Reads a full address. */
export const defaultFetcher = <Answer = unknown>(url: string) => runRead(() => read<Answer>({ url, method: 'GET' }))

/** Like `defaultFetcher`, for reads that no page waits for. */
export const backgroundFetcher = <Answer = unknown>(url: string) =>
  runBackgroundRequest(url, () => read<Answer>({ url, method: 'GET' }))

/** Reads a full address whose question stands in the body: searches and filtered listings. */
export const postFetcher = <Answer = unknown>(url: string, data: unknown) =>
  runRead(() => read<Answer>({ url, method: 'POST', data }))

/** Uploads a form. A refusal does not end the session, unlike that of other calls. */
export const makeFormDataRequest = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  form: FormParts,
): Promise<ShopResponse<Answer>> => {
  const message = createMessage(definition)
  const checkHolder = guardHolder(message)
  return runUpload(async () => {
    checkHolder()
    if (getSession().isDoubtful()) {
      await proveCustomer()
    }
    // The transport names the content type itself, together with the boundary of the parts.
    const { 'Content-Type': _, ...headers } = { ...getHeadersExtended(), ...definition.headers }
    const config = { ...message, method: 'POST', headers }
    http.clearCookieJar()
    if (!isForThisShop(message.url)) {
      throw new RequestFailure(config)
    }
    const upload = http.upload({ url: message.url, headers, form, patience: message.timeout })
    const answer = await untilAbandoned(upload).catch(() => {
      throw new RequestFailure(config)
    })
    const response = { ...answer, data: decode(answer.text), config }
    if (!isAccepted(answer.status)) {
      throw new RequestFailure(config, response)
    }
    return response
  })
}
