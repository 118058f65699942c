import { randomBytes } from 'node:crypto'
import { parse, serialize } from 'hono/utils/cookie'
import { createBelongings, type Environment, type Session } from './Environment.ts'

const SESSIONS_KEPT = 10_000
const YEAR = 31_536_000_000

const COOKIE_NAMES = {
  session: 'JSESSIONID',
  token: 'envelopeContextId',
  balancer: 'BIGipServerryx-dynamic-pool',
} as const

const createId = () => randomBytes(16).toString('hex')

const getSessionId = ({ cookies }: Session) => cookies[COOKIE_NAMES.session] ?? ''

export const startSession = (environment: Environment, account?: Session['account']): Session => {
  const session: Session = {
    cookies: {
      [COOKIE_NAMES.session]: createId().toUpperCase(),
      [COOKIE_NAMES.token]: createId(),
      [COOKIE_NAMES.balancer]: '1677787402.36895.0000',
    },
    account,
    guest: createBelongings(),
  }
  environment.sessions.set(getSessionId(session), session)

  const [oldest] = environment.sessions.keys()
  if (environment.sessions.size > SESSIONS_KEPT && oldest) {
    environment.sessions.delete(oldest)
  }
  return session
}

export const endSession = (environment: Environment, session: Session) => {
  environment.sessions.delete(getSessionId(session))
}

/** Browsers neither send a hand-written `Cookie` nor show `Set-Cookie`, so both have a second name there. */
export const readCookies = (headers: Headers) => parse(headers.get('X-Cookie') ?? headers.get('Cookie') ?? '')

export const findSession = (environment: Environment, received: Record<string, string>) => {
  const session = environment.sessions.get(received[COOKIE_NAMES.session] ?? '')
  return session?.cookies[COOKIE_NAMES.token] === received[COOKIE_NAMES.token] ? session : undefined
}

export const describeSession = (environment: Environment, received: Record<string, string>) => {
  const id = received[COOKIE_NAMES.session]
  if (!id) {
    return 'none'
  }
  return environment.sessions.has(id) ? 'own' : 'foreign'
}

/** Sets only what the caller does not have yet, as the real shop does. */
export const writeCookies = (headers: Headers, session: Session, received: Record<string, string>) => {
  const lines = Object.entries(session.cookies)
    .filter(([name, value]) => received[name] !== value)
    .map(([name, value]) =>
      name === COOKIE_NAMES.token
        ? // By the real clock: `serialize` refuses a date too far ahead of it.
          serialize(name, value, { path: '/', expires: new Date(Date.now() + YEAR) })
        : serialize(name, value, { path: '/', httpOnly: true }),
    )

  for (const line of lines) {
    headers.append('Set-Cookie', line)
  }
  if (lines.length > 0) {
    headers.set('X-Set-Cookie', lines.join(', '))
  }
}
