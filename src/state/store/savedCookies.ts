import type { SessionCookies } from '@/api/headers'
import { cookieNames, MixedStateStorage } from './MixedStateStorage'

export const SAVED_COOKIE_PREFIX = 'auth.cookies.'

/** One entry for each cookie; a cookie without an entry stays absent. */
export const readCookies = async (prefix = ''): Promise<SessionCookies> => {
  const entries = await Promise.all(
    cookieNames.map(async (name) => [name, await MixedStateStorage.getItem(prefix + name)] as const),
  )
  return Object.fromEntries(entries.filter(([, value]) => value))
}

export const writeCookies = async (cookies: SessionCookies) => {
  for (const name of cookieNames) {
    const key = SAVED_COOKIE_PREFIX + name
    const value = cookies[name]
    await (value ? MixedStateStorage.setItem(key, value) : MixedStateStorage.removeItem(key))
  }
}
