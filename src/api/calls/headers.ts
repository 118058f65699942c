import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { parseSetCookie } from 'set-cookie-parser'
import { getShopTime } from '@/core/shopTime'
import { VERSION } from '@/core/system'
import { TimeUtils } from '@/core/TimeUtils'
import { deviceInfo } from '@/platform/system/deviceInfo'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { getSession } from './clientSession'

export const USER_TOKEN = 'envelopeContextId'
export const JSESSIONID = 'JSESSIONID'
export const LOAD_BALANCER_COOKIE = 'BIGipServerryx-dynamic-pool'

/** A cookie is absent until an answer has set it. */
export type SessionCookies = {
  [USER_TOKEN]?: string
  [JSESSIONID]?: string
  [LOAD_BALANCER_COOKIE]?: string
}

/** Shared with the server, and never to be logged or shown. */
export const SECURED_HASH_TOKEN = BUILD_SETTINGS.signingKey

/** Device names, typed versions and decoded cookies may hold what would break a header or add another one. */
const toHeaderText = (text: string) => text.trim().replace(/[^\x20-\x7e]+/g, encodeURIComponent)

const toCookieText = (value: string) => toHeaderText(value).replaceAll(';', '%3B')

export const defaultDevice = {
  os: deviceInfo.os,
  osVersion: deviceInfo.systemVersion,
  model: deviceInfo.model,
  screenWidth: deviceInfo.screen.width,
  screenHeight: deviceInfo.screen.height,
  screenScale: deviceInfo.screen.scale,
  appVersion: `${deviceInfo.appVersion}.${deviceInfo.buildNumber}`,
}

const FIXED_HEADERS = {
  Accept: 'application/json',
  'Content-Type': 'application/json',
  'device-os': toHeaderText(defaultDevice.os.toUpperCase()),
  model: toHeaderText(defaultDevice.model),
  'screen-width': String(defaultDevice.screenWidth),
  'screen-height': String(defaultDevice.screenHeight),
  'screen-scale': String(defaultDevice.screenScale),
  'app-version': toHeaderText(defaultDevice.appVersion),
}

/** Gives an empty record when no cookie is known. */
export const getAuthHeader = (userToken?: string, sessionId?: string, loadBalancer?: string): { Cookie?: string } => {
  const pairs = [
    [USER_TOKEN, userToken],
    [JSESSIONID, sessionId],
    [LOAD_BALANCER_COOKIE, loadBalancer],
  ].flatMap(([name, value]) => (value ? [`${name}=${toCookieText(value)}`] : []))

  return pairs.length > 0 ? { Cookie: pairs.join('; ') } : {}
}

export const getHeadersForCookies = (cookies: SessionCookies) => ({
  ...FIXED_HEADERS,
  ...getAuthHeader(cookies[USER_TOKEN], cookies[JSESSIONID], cookies[LOAD_BALANCER_COOKIE]),
})

/** The hash holds for one calendar day in UTC, wherever the phone is. */
export const getHeadersForSecurity = () => {
  const now = new Date(getShopTime())
  const version = toHeaderText(getSession().getOptionalVersion() ?? VERSION.number)
  const signed = version + SECURED_HASH_TOKEN + TimeUtils.getUTCDateFormatted(now)

  return {
    'X-Mobile-Version': version,
    'X-Mobile-Security-Hash': bytesToHex(sha256(utf8ToBytes(signed))),
    'X-Mobile-Timestamp': String(now.getTime()),
  }
}

export const getHeadersExtended = (cookies = getSession().getCookies()): Record<string, string> => ({
  ...getHeadersForCookies(cookies),
  ...getHeadersForSecurity(),
})

/** Reads the session's cookies out of an answer; gives nothing when the answer sets no cookie at all. */
export const parseCookies = ({ setCookies }: { setCookies: string[] }): SessionCookies | undefined => {
  if (setCookies.length === 0) {
    return undefined
  }
  // Silent, because the parser would print what it cannot read.
  const received = parseSetCookie(setCookies, { silent: true })
  const names = [USER_TOKEN, JSESSIONID, LOAD_BALANCER_COOKIE]
  return Object.fromEntries(received.filter(({ name }) => names.includes(name)).map(({ name, value }) => [name, value]))
}
