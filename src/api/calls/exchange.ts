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
    // The transport's own failure is not passed on, because it can quote the headers.
    void finishMeasuring()
    throw new RequestFailure(request)
  }
  // If the phone has slept meanwhile, the answer tells an old time.
  if (TimeUtils.getAge(askedAt) < TimeUtils.minute) {
    noteShopTime(answer.headers)
  }
  const response = { status: answer.status, headers: answer.headers, data: decode(answer.text), config: request }
  void finishMeasuring(response)
  return { response, cookies: parseCookies(answer) }
}

const HASH = 'X-Mobile-Security-Hash'

/**
 * A signature holds for one day. With a wrong clock, the phone signs for another one and is refused. The shop has done
 * nothing then, but its answer tells the date: the call is signed anew and sent once more.
 */
const transmitSignedToday = async (request: RequestRecord) => {
  const answer = await transmit(request)
  if (answer.response.status !== UNAUTHORISED) {
    return answer
  }
  const signature = getHeadersForSecurity()
  const isSameDay = signature[HASH] === request.headers[HASH]
  return isSameDay ? answer : transmit({ ...request, headers: { ...request.headers, ...signature } })
}

/** When we last asked whose this session is. */
let proofAskedAt = 0
const PROOF_PAUSE = 5 * TimeUtils.second

let isSigningOut = false

/** A sign-out sends requests of its own. If they are refused as well, they must not begin another sign-out. */
const signOutAutomatically = async () => {
  if (isSigningOut) {
    return
  }
  isSigningOut = true
  proofAskedAt = 0
  try {
    await getSession().signOutAutomatically()
  } catch (failure) {
    void log.error('Automatic sign-out failed', failure)
  }
  isSigningOut = false
}

type Message = Omit<RequestRecord, 'headers'> & { headers?: Record<string, string> }

/**
 * Somebody else can take the phone while a call stands in line. It must not be carried out for the next customer: it ends
 * like a call whose session has ended.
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

/** Short, because no write goes out meanwhile. */
const PROOF_LIMIT = 10 * TimeUtils.second

const askForCustomer = async () => {
  const url = `${getSession().getEnvironmentUrl()}1.0/user/data`
  const question = { url, method: 'GET', timeout: PROOF_LIMIT, metadata: { isRead: true } }
  const checkHolder = guardHolder(question)
  proofAskedAt = Date.now()
  const answer = await exchange(question).catch((failure) => {
    if (getFailureKind(failure) === 'signedOut') throw failure
  })
  checkHolder()
  if (answer) {
    proofAskedAt = 0
    getSession().trust()
  }
}

/**
 * Asks the shop whether it still knows the signed-in customer. If it has forgotten him, it answers public reads as to a new
 * guest: only a read of his own data tells. A refusal ends the session, and this fails. It does not fail when the shop
 * cannot tell now, because that shop may well take an order.
 */
export const proveCustomer = () => {
  proof ??= askForCustomer().finally(() => {
    proof = undefined
  })
  return proof
}

/**
 * One call to the shop with all that belongs to it: cookies, signature, log, measuring and the automatic sign-out.
 * `formerCookies` are those of a session that has ended on this phone: then the answer changes nothing here.
 */
export const exchange = async <Answer>(
  message: Message,
  formerCookies?: SessionCookies,
): Promise<ShopResponse<Answer>> => {
  const session = getSession()
  const { ignoredErrorCodes } = message.metadata
  const isRead = message.method === 'GET' || message.metadata.isRead
  // Only the sign-in and the sign-out are writes that expect a refusal. The session that they bring is always taken over.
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
  const { response, cookies } = await transmitSignedToday(request)

  // Not all calls stand in line: what was sent before somebody signed in or out says nothing about the present session.
  const isSameSession = !formerCookies && getHeadersForCookies(session.getCookies()).Cookie === headers.Cookie

  if (isAccepted(response.status)) {
    void log.debug(() => getResponseLogInfo(response))
    if (cookies && !formerCookies && (changesSession || isSameSession)) {
      session.storeCookies(cookies)
    }
    // If the shop cannot tell now, it is not asked again after each call.
    if (session.isDoubtful() && TimeUtils.getAge(proofAskedAt) >= PROOF_PAUSE) {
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
