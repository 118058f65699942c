import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { noteShopTime } from '@/core/shopTime'
import { TimeUtils } from '@/core/TimeUtils'
import { http } from '@/platform/network/http'
import type { HttpAnswer } from '@/platform/network/http.types'
import {
  getFailureKind,
  getLoggedUrl,
  getResponseLogInfo,
  RequestFailure,
  type RequestRecord,
  type ShopResponse,
} from '../RequestFailure'
import { getSession, isForThisShop, noteHolder, untilAbandoned } from './clientSession'
import {
  getHeadersExtended,
  getHeadersForCookies,
  getHeadersForSecurity,
  parseCookies,
  type SessionCookies,
} from './headers'
import { measureRequest } from './measureRequest'

export const decode = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

const UNAUTHORISED = 401

export const isAccepted = (status: number) => status >= 200 && status <= 299

/** Every status is an answer here; only a call without any answer fails. */
const transmit = async (request: RequestRecord) => {
  const { url, method, headers, data, timeout } = request
  const finishMeasuring = measureRequest(getLoggedUrl(url), method)
  void log.debug(`Making "${method}" request to "${getLoggedUrl(url)}".`)

  const askedAt = Date.now()
  let answer: HttpAnswer
  try {
    answer = await untilAbandoned(
      http.send({ url, method, headers, timeout, body: data === undefined ? undefined : JSON.stringify(data) }),
    )
  } catch {
    // The transport's own failure can quote the headers, so it ends here.
    void finishMeasuring()
    throw new RequestFailure(request)
  }
  // What was asked before the phone slept tells the time of then.
  if (Math.abs(Date.now() - askedAt) < TimeUtils.minute) {
    noteShopTime(answer.headers)
  }
  const response = { status: answer.status, headers: answer.headers, data: decode(answer.text), config: request }
  void finishMeasuring(response)
  return { response, cookies: parseCookies(answer) }
}

const HASH = 'X-Mobile-Security-Hash'

/** What was signed for another day is refused, whoever asks. The shop has done nothing then, but told its date. */
const transmitInTime = async (request: RequestRecord) => {
  const answer = await transmit(request)
  if (answer.response.status !== UNAUTHORISED) {
    return answer
  }
  const signature = getHeadersForSecurity()
  const isSameDay = signature[HASH] === request.headers[HASH]
  return isSameDay ? answer : transmit({ ...request, headers: { ...request.headers, ...signature } })
}

let isSigningOut = false

/** A sign-out sends requests of its own, and those can be refused as well: one at a time ends the circle. */
const signOutAutomatically = async () => {
  if (isSigningOut) {
    return
  }
  isSigningOut = true
  lastProof = 0
  try {
    await getSession().signOutAutomatically()
  } catch (failure) {
    void log.error('Automatic sign-out failed', failure)
  }
  isSigningOut = false
}

type Message = Omit<RequestRecord, 'headers'> & { headers?: Record<string, string> }

/**
 * A call can wait while its customer signs out or somebody signs in. It must not be carried out for the next one: it ends as
 * if the shop no longer knew who asks.
 */
export const guardHolder = (message: Message) => {
  const isSameHolder = noteHolder()
  return () => {
    if (!isSameHolder()) {
      const config = { ...message, headers: {} }
      throw new RequestFailure(config, { status: UNAUTHORISED, headers: {}, data: undefined, config })
    }
  }
}

/** On Android a call without a limit can stay unanswered for ever. */
export const TIME_LIMIT = 30 * TimeUtils.second

let proof: Promise<void> | undefined

/** Nothing is written meanwhile. */
const PROOF_LIMIT = 10 * TimeUtils.second

/** Of the session that is in doubt now. */
let lastProof = 0
const PROOF_PAUSE = 5 * TimeUtils.second

const askForCustomer = async () => {
  const url = `${getSession().getEnvironmentUrl()}1.0/user/data`
  const question = { url, method: 'GET', timeout: PROOF_LIMIT, metadata: { isRead: true } }
  const checkHolder = guardHolder(question)
  lastProof = Date.now()
  const answer = await exchange(question).catch((failure) => {
    if (getFailureKind(failure) === 'signedOut') throw failure
  })
  checkHolder()
  if (answer) {
    lastProof = 0
    getSession().trust()
  }
}

/**
 * A shop that has forgotten a session answers whatever is open to everybody as to a new guest. Only a read that needs the
 * customer tells: its refusal ends the session as any other does, and no write goes out before. It fails with a clear no
 * only, since a shop that cannot tell now may well take an order.
 */
export const proveCustomer = () => {
  proof ??= askForCustomer().finally(() => {
    proof = undefined
  })
  return proof
}

/**
 * One call to the shop with all that belongs to it: cookies, signature, log, measuring and the automatic sign-out. With
 * the cookies of a session that has ended here, it speaks for that one, and the answer changes nothing.
 */
export const exchange = async <Answer>(
  message: Message,
  formerCookies?: SessionCookies,
): Promise<ShopResponse<Answer>> => {
  const session = getSession()
  const { ignoredErrorCodes } = message.metadata
  const isRead = message.method === 'GET' || message.metadata.isRead
  // Of all writes, only signing in and out reckon with a refusal. The session that they bring holds in any case.
  const changesSession = !isRead && ignoredErrorCodes?.includes(UNAUTHORISED)
  if (!isRead && !changesSession && session.isDoubtful()) {
    await proveCustomer()
  }

  http.clearCookieJar()
  const headers = { ...message.headers, ...getHeadersExtended(formerCookies) }
  const request = { ...message, headers }
  if (!isForThisShop(message.url)) {
    throw new RequestFailure(request)
  }
  const { response, cookies } = await transmitInTime(request)

  // Not all calls stand in line: what was sent before somebody signed in or out says nothing about the session of now.
  const isSameSession = !formerCookies && getHeadersForCookies(session.getCookies()).Cookie === headers.Cookie

  if (isAccepted(response.status)) {
    void log.debug(() => getResponseLogInfo(response))
    if (cookies && !formerCookies && (changesSession || isSameSession)) {
      session.storeCookies(cookies)
    }
    // A shop that cannot tell now is not asked after each call.
    if (session.isDoubtful() && Math.abs(Date.now() - lastProof) >= PROOF_PAUSE) {
      proveCustomer().catch(noop)
    }
    return response
  }

  if (!ignoredErrorCodes?.includes(response.status)) {
    if (response.status === UNAUTHORISED && isSameSession) {
      // Never awaited: the sign-out reads through the lock that this call may hold.
      void signOutAutomatically()
    }
    void log.error(getResponseLogInfo(response))
  }
  throw new RequestFailure(request, response)
}
