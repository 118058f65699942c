import { DEFAULT_VERSION } from '@/core/environments'
import { log } from '@/core/log'
import { TimeUtils } from '@/core/TimeUtils'
import { http } from '@/platform/network/http'
import type { FormParts } from '@/platform/network/http.types'
import { getSession } from './clientSession'
import { decode, exchange, isAccepted } from './exchange'
import { getHeadersExtended } from './headers'
import type { RequestApiDef } from './REQUEST_API'
import { RequestFailure, type ShopResponse } from './RequestFailure'
import { runExclusiveRequest } from './requestLock'

export { connectSession } from './clientSession'
export { createRequestLock, runExclusiveRequest } from './requestLock'

const READ_TIME_LIMIT = 30 * TimeUtils.second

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
  throw new Error('Při aktualizaci dat nastala chyba')
}

const createMessage = (definition: RequestApiDef, version: string, ignoredErrorCodes?: readonly number[]) => {
  const { url, method, data, headers } = definition
  return {
    url: composeUrl(getSession().getEnvironmentUrl(), version, url),
    method,
    data,
    headers,
    metadata: { ignoredErrorCodes },
  }
}

/** The store's way out: it does not wait for the lock, and the definition names the version. */
export const sendRequest = <Answer>(definition: RequestApiDef<Answer>, ignoredErrorCodes?: readonly number[]) =>
  exchange<Answer>(createMessage(definition, definition.apiVersion ?? DEFAULT_VERSION, ignoredErrorCodes))

/** The way out of screens and providers. The definition's own version counts only for the store. */
export const makeRequest = <Answer>(
  definition: RequestApiDef<Answer>,
  ignoredErrorCodes?: readonly number[],
  version = DEFAULT_VERSION,
) =>
  runExclusiveRequest(async () =>
    getData(await exchange<Answer>(createMessage(definition, version, ignoredErrorCodes))),
  )

/** Reads a full address. */
export const defaultFetcher = <Answer = unknown>(url: string) =>
  runExclusiveRequest(async () =>
    getData(await exchange<Answer>({ url, method: 'GET', timeout: READ_TIME_LIMIT, metadata: {} })),
  )

/** Reads a full address whose question stands in the body: searches and filtered listings. */
export const postFetcher = <Answer = unknown>(url: string, data: unknown) =>
  runExclusiveRequest(async () => getData(await exchange<Answer>({ url, method: 'POST', data, metadata: {} })))

/** Uploads a form. A refused upload gives nothing: it neither fails nor signs out, whatever the status. */
export const makeFormDataRequest = <Answer>(
  definition: RequestApiDef<Answer>,
  ignoredErrorCodes: readonly number[] | undefined,
  version: string | undefined,
  form: FormParts,
): Promise<Answer | undefined> =>
  runExclusiveRequest(async () => {
    const message = createMessage(definition, version ?? DEFAULT_VERSION, ignoredErrorCodes)
    // The transport names the content type itself, together with the boundary of the parts.
    const { 'Content-Type': _, ...headers } = { ...getHeadersExtended(), ...definition.headers }
    const config = { ...message, method: 'POST', headers }
    await http.clearCookieJar()
    const answer = await http.upload({ url: message.url, headers, form }).catch(() => {
      throw new RequestFailure(config)
    })
    return isAccepted(answer.status) ? getData<Answer>({ ...answer, data: decode(answer.text), config }) : undefined
  })
