import type { SessionCookies } from './headers'

/** What the request client must know of the customer's session. The store hands it over when it is created. */
export type ClientSession = {
  /** The base address in use, ending in "/". */
  getEnvironmentUrl: () => string
  getCookies: () => SessionCookies
  /** Names whoever holds the phone. It changes when somebody signs in or out, or another shop is chosen. */
  getHolder: () => string
  /** The version that staff have typed, sent in place of the application's own. */
  getOptionalVersion: () => string | null
  storeCookies: (cookies: SessionCookies) => void
  /** The shop has begun another session by itself: whether it still knows the signed-in customer has to be asked. */
  isDoubtful: () => boolean
  trust: () => void
  /** For a refused call. Signs out without a call to the server, and tells whoever was signed in. The client runs one at a time. */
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

/** Remembers who holds the phone. The result tells later whether that is still the same customer. */
export const noteHolder = () => {
  const holder = getSession().getHolder()
  return () => getSession().getHolder() === holder
}

/**
 * Staff can type any text as the shop's address. Without a host in it, a browser would send the call to the page's own host.
 */
const WITH_HOST = /^https?:\/\/[^/]+\//i

/**
 * A call can stand in line while staff change the environment: the new shop must not hear of it, nor the old one see the new
 * session.
 */
export const isForThisShop = (url: string) => {
  const environmentUrl = getSession().getEnvironmentUrl()
  return WITH_HOST.test(environmentUrl) && url.startsWith(environmentUrl)
}

const abandoning = new Set<() => void>()

/** When staff choose another shop: ends all calls under way, and ignores their late answers. */
export const abandonCalls = () => {
  for (const abandon of abandoning) abandon()
}

export const untilAbandoned = <Answer>(call: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const abandon = () => reject(new Error('The shop was left'))
    abandoning.add(abandon)
    void call.then(resolve, reject).finally(() => abandoning.delete(abandon))
  })
