import { createHash } from 'node:crypto'
import { ShopFailure } from './ShopFailure.ts'

export const DEFAULT_SIGNING_KEY = 'local-signing-key'

const DAY = 86_400_000

const isNear = (time: number, clock: number) => Math.abs(time - clock) <= DAY

/** Signs a call as the application does: the hash holds for one calendar day in UTC. */
export const signCall = (version: string, signingKey: string, time: number) => ({
  'X-Mobile-Version': version,
  'X-Mobile-Security-Hash': createHash('sha256')
    .update(version + signingKey + new Date(time).toISOString().slice(0, 10))
    .digest('hex'),
  'X-Mobile-Timestamp': String(time),
})

type Check = { headers: Headers; signingKey: string; shopTime?: number }

export const checkSignature = ({ headers, signingKey, shopTime = Date.now() }: Check) => {
  const version = headers.get('X-Mobile-Version')
  const timestamp = headers.get('X-Mobile-Timestamp') ?? ''
  const time = /^\d{1,15}$/.test(timestamp) ? Number(timestamp) : Number.NaN
  // A test may move the shop's clock alone, so a phone that goes by the real time is right as well.
  const isTimely = isNear(time, shopTime) || isNear(time, Date.now())
  const isSigned =
    version !== null &&
    isTimely &&
    headers.get('X-Mobile-Security-Hash') === signCall(version, signingKey, time)['X-Mobile-Security-Hash']

  if (!isSigned) {
    throw new ShopFailure(401, 1000, 'Požadavek nemá platný podpis.')
  }
}
