import type { SessionCookies } from './headers'

/** What the request client must know of the customer's session. The store hands it over when it is created. */
export type ClientSession = {
  /** The base address in use, ending in "/". */
  getEnvironmentUrl: () => string
  getCookies: () => SessionCookies
  getOptionalVersion: () => string | null
  storeCookies: (cookies: SessionCookies) => void
  /** The shop has begun another session by itself: whether it still knows the signed-in customer has to be asked. */
  isDoubtful: () => boolean
  trust: () => void
  /** Signs out without a call to the server. The client runs one at a time. */
  signOutAutomatically: () => Promise<unknown>
}

let connected: ClientSession | undefined

export const connectSession = (session: ClientSession) => {
  connected = session
}

export const getSession = () => {
  if (!connected) {
    throw new Error('A request was made before the store handed over its session')
  }
  return connected
}
