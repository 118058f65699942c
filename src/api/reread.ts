import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import type { CachedApiDef } from './CACHED_API'
import { getSession } from './calls/clientSession'
import { getAddressPattern } from './composePath'
import { noteAnswers, revalidateReads } from './readCache'

const dropQuery = (address: string) => address.replace(/\?.*/, '')

const createAddressTest = <Args extends unknown[]>(
  { endpoint, version, url }: CachedApiDef<Args>,
  args: Partial<Args>,
) => {
  if (args.length > 0) {
    const path = url(...(args as Args))
    const address = path && dropQuery(`${version}/${path}`)
    return (asked: string) => dropQuery(asked) === address
  }
  const pattern = new RegExp(`^${getAddressPattern(endpoint)}`)
  return (asked: string) => pattern.test(asked)
}

/**
 * Finds the addresses that were read by the definition with these arguments: all pages of a list, whichever page is given.
 * Without arguments, everything that was read by the definition.
 */
export const createReadTest = <Args extends unknown[]>(definition: CachedApiDef<Args>, args: Partial<Args>) => {
  const environmentUrl = getSession().getEnvironmentUrl()
  const isMeant = createAddressTest(definition, args)
  return (url: string) => url.startsWith(environmentUrl) && isMeant(url.slice(environmentUrl.length))
}

/** Reads again after a write: at once what a screen shows, the rest when it is asked for next. It never fails. */
export const reread = <Args extends unknown[]>(
  definition: CachedApiDef<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => revalidateReads(createReadTest(definition, args))

/** The shop's reads can lag behind its writes: asks again 1, 2, 4 and 8 seconds after a write. */
export const askLater = async (ask: () => Promise<unknown>) => {
  for (const seconds of [1, 1, 2, 4]) {
    await sleep(seconds * TimeUtils.second)
    await ask()
  }
}

/**
 * Like `reread`, for an answer that the write must have changed. One that is still the same is read again a little later, but
 * nobody waits for that.
 */
export const rereadUntilChanged = async <Args extends unknown[]>(
  definition: CachedApiDef<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => {
  const isMeant = createReadTest(definition, args)
  const isAsBefore = noteAnswers()
  await revalidateReads(isMeant)
  void askLater(() => revalidateReads(isMeant, isAsBefore))
}
