import type { SessionCookies } from '@/api/headers'
import { noop } from '@/core/presence'
import { cookieNames, MixedStateStorage } from './MixedStateStorage'
import { readCookies } from './savedCookies'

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
