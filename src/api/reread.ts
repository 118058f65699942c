import type { CachedApiDef } from './CACHED_API'
import { getSession } from './calls/clientSession'
import { getAddressPattern } from './composePath'
import { revalidateReads } from './readCache'

type Source<Args extends unknown[]> = Pick<CachedApiDef<Args>, 'endpoint' | 'version' | 'url'>

const dropQuery = (address: string) => address.replace(/\?.*/, '')

const createAddressTest = <Args extends unknown[]>({ endpoint, version, url }: Source<Args>, args: Partial<Args>) => {
  if (args.length > 0) {
    const path = url(...(args as Args))
    const address = path && dropQuery(`${version}/${path}`)
    return (asked: string) => dropQuery(asked) === address
  }
  const pattern = new RegExp(`^${getAddressPattern(endpoint)}`)
  return (asked: string) => pattern.test(asked)
}

/**
 * Reads again after a write: at once what a screen shows, the rest when it is asked for next. Whichever pageable is
 * given, all pages are meant; without arguments, everything that was read by the definition. It never fails.
 */
export const reread = async <Args extends unknown[]>(
  definition: Source<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => {
  const environmentUrl = getSession().getEnvironmentUrl()
  const isMeant = createAddressTest(definition, args)
  await revalidateReads((url) => url.startsWith(environmentUrl) && isMeant(url.slice(environmentUrl.length)))
}
