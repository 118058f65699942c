import type { CachedApiDef } from './CACHED_API'
import { getSession } from './clientSession'
import { revalidateReads } from './readCache'
import { clearCartCache, clearOrdersCache } from './responseCaches'

type Source<Args extends unknown[]> = Pick<CachedApiDef<Args>, 'endpoint' | 'version' | 'url'>

const dropQuery = (path?: string | null) => path?.replace(/\?.*/, '')

const createPathTest = <Args extends unknown[]>({ endpoint, url }: Source<Args>, args: Partial<Args>) => {
  if (args.length > 0) {
    const path = dropQuery(url(...(args as Args)))
    return (asked?: string) => asked === path
  }
  const pattern = endpoint.slice(endpoint.indexOf('/') + 1).replace(/:\w+/g, '[^/]+')
  // What lies below belongs to it: unpaid invoices are invoices.
  const matcher = new RegExp(`^${pattern}(/|$)`)
  return (asked = '') => matcher.test(asked)
}

/**
 * Reads again after a write: at once what a screen shows, the rest when it is asked for next. Whichever pageable is
 * given, all pages are meant; without arguments, everything that was read by the definition. It never fails.
 */
export const reread = async <Args extends unknown[]>(
  definition: Source<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => {
  // The latest basket and orders are also kept in memory for some seconds, and would come back as they were.
  clearCartCache()
  clearOrdersCache()

  const root = `${getSession().getEnvironmentUrl()}${definition.version}/`
  const isMeant = createPathTest(definition, args)
  await revalidateReads((url) => url.startsWith(root) && isMeant(dropQuery(url.slice(root.length))))
}
