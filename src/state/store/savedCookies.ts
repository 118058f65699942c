import type { SessionCookies } from '@/api/calls/headers'
import { noop } from '@/core/presence'
import { cookieNames, MixedStateStorage } from './MixedStateStorage'

export const SAVED_COOKIE_PREFIX = 'auth.cookies.'

/** One entry for each cookie; a cookie without an entry stays absent. */
export const readCookies = async (prefix = ''): Promise<SessionCookies> => {
  const entries = await Promise.all(
    cookieNames.map(async (name) => [name, await MixedStateStorage.getItem(prefix + name)] as const),
  )
  return Object.fromEntries(entries.filter(([, value]) => value))
}

const ADDRESS_KEY = 'ryx-session-address'

/** Whether the saved cookies come from this shop. An older build kept no address with them. */
export const areCookiesOf = async (url: string) => [null, url].includes(await MixedStateStorage.getItem(ADDRESS_KEY))

/** The address is written last: cookies that could not be replaced stay those of the former shop. */
export const writeCookies = async (cookies: SessionCookies, url: string) => {
  for (const name of cookieNames) {
    const key = SAVED_COOKIE_PREFIX + name
    const value = cookies[name]
    await (value ? MixedStateStorage.setItem(key, value) : MixedStateStorage.removeItem(key))
  }
  await MixedStateStorage.setItem(ADDRESS_KEY, url)
}

/** Without any cookie, nobody is signed in. */
export const hasSession = (cookies: SessionCookies) => Object.values(cookies).some(Boolean)

/**
 * Gives up what can never be decrypted again, as after moving to a new phone: it would keep the whole store from being
 * restored, and with it from being saved.
 */
export const dropUnreadableCookies = async () => {
  for (const key of cookieNames.flatMap((name) => [name, SAVED_COOKIE_PREFIX + name])) {
    await MixedStateStorage.getItem(key).catch(() => MixedStateStorage.removeItem(key).catch(noop))
  }
}

const IS_LOGGED_IN = 'is_logged_in'

/** An older storage layout kept the session under keys of its own. Gives nothing when nobody was signed in there. */
export const getAndClearLegacyCookies = async (): Promise<SessionCookies | undefined> => {
  const isLoggedIn = (await MixedStateStorage.getItem(IS_LOGGED_IN)) === 'true'
  const cookies = isLoggedIn ? await readCookies() : undefined

  for (const key of [IS_LOGGED_IN, ...cookieNames]) {
    // What cannot be deleted does no harm: a session is taken over once.
    await MixedStateStorage.removeItem(key).catch(noop)
  }
  return cookies
}
