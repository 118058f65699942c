export type RequestRecord = {
  url: string
  method: string
  headers: Record<string, string>
  data?: unknown
  timeout?: number
  metadata: {
    /** Statuses that the caller handles itself: they neither sign out nor reach the log. */
    ignoredErrorCodes?: readonly number[]
    /** True for a read, even if it is sent as POST. */
    isRead?: boolean
  }
}

export type ShopResponse<Answer = unknown> = {
  status: number
  /** Names in lower case, cookies left out. */
  headers: Record<string, string>
  /** The decoded body, or its text when it is not JSON. */
  data: unknown
  config: RequestRecord
  /** Never set: it carries the type of the answer to `getData`. */
  readonly answer?: Answer
}

/**
 * `refused` is the shop's own no, so nothing was done. After `offline` and `broken` nobody knows whether the shop has done
 * what it was asked for.
 */
export type FailureKind = 'offline' | 'missing' | 'signedOut' | 'refused' | 'broken'

/** No answer, or none that means anything: the shop may have done what it was asked for, and may answer next time. */
export const isUnclear = (kind: FailureKind) => kind === 'offline' || kind === 'broken'

/** The message of a call that never got an answer: error pages know it by this text. */
const NETWORK_ERROR = 'Network Error'

/** An address as logs and measurements may know it: without queries and without the words that customers have typed. */
export const getLoggedUrl = (url: string) =>
  url.replace(/\?.*/, '').replace(/\/(delivery|insurance)\/[^/]+$/, '/$1/:searchText')

/** What a refusal says of itself. The rest of its body can quote what the customer sent. */
export const getRefusal = (data: unknown): { code?: unknown; message?: unknown } => {
  const { code, message } = Object(data)
  return { code, message }
}

const describeAnswer = ({ status, data }: ShopResponse) => {
  const { code } = getRefusal(data)
  return typeof code === 'number' ? `status "${status}", code "${code}"` : `status "${status}"`
}

/** Neither bodies nor headers: they hold passwords, cookies, the signing hash and all that customers tell the shop. */
export const getResponseLogInfo = (response: ShopResponse) =>
  `Response for "${getLoggedUrl(response.config.url)}" of type "${response.config.method}", ${describeAnswer(response)}`

const getKind = (response?: ShopResponse): FailureKind => {
  if (!response) {
    return 'offline'
  }
  const { status, data } = response
  if (status === 401) {
    return 'signedOut'
  }
  if (status === 404) {
    return 'missing'
  }
  return status < 500 || typeof getRefusal(data).code === 'number' ? 'refused' : 'broken'
}

/** The kind of any failure. One that no call has raised is `broken`: the answer or this application is at fault. */
export const getFailureKind = (failure: unknown) => (failure instanceof RequestFailure ? failure.kind : 'broken')

/**
 * What a failed call raises. Failures travel on to the console and to crash reporting, so they keep nothing of the
 * customer's there: the shop's own words, which can name him, are for the screen only.
 */
export class RequestFailure extends Error {
  override name = 'RequestFailure'
  readonly kind: FailureKind
  readonly config: Pick<RequestRecord, 'url' | 'method'>
  readonly response?: { status: number; data: ReturnType<typeof getRefusal> }

  constructor({ url, method }: RequestRecord, response?: ShopResponse) {
    super(response ? describeAnswer(response) : NETWORK_ERROR)
    this.kind = getKind(response)
    this.config = { url: getLoggedUrl(url), method }
    this.response = response && { status: response.status, data: getRefusal(response.data) }
    // Hidden from consoles and crash reports, which print all enumerable properties of a failure.
    Object.defineProperty(this, 'response', { enumerable: false })
  }
}
