import type { CachedApiDef } from './CACHED_API'
import { getSession } from './calls/clientSession'
import { getAddressPattern } from './composePath'
import { changeKnownAnswers, revalidateReads } from './readCache'

const dropQuery = (address: string) => address.replace(/\?.*/, '')

/**
 * Finds the addresses that were read by the definition with these arguments: all pages of a list, whichever page is given.
 * Without arguments, everything that was read by the definition.
 */
const createReadTest = <Args extends unknown[]>(
  { endpoint, version, url }: CachedApiDef<Args>,
  args: Partial<Args>,
) => {
  const environmentUrl = getSession().getEnvironmentUrl()
  if (args.length > 0) {
    const path = url(...(args as Args))
    const address = path && dropQuery(`${environmentUrl}${version}/${path}`)
    return (asked: string) => dropQuery(asked) === address
  }
  const pattern = new RegExp(`^${getAddressPattern(endpoint)}`)
  return (asked: string) => asked.startsWith(environmentUrl) && pattern.test(asked.slice(environmentUrl.length))
}

/** Reads again after a write: at once what a screen shows, the rest when it is asked for next. It never fails. */
export const reread = <Args extends unknown[]>(
  definition: CachedApiDef<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => revalidateReads(createReadTest(definition, args))

/** How a write changes the answer of a read. It gives nothing for an answer that tells of something later. */
export type Change<Answer> = (answer: Answer) => Answer | undefined

/** For an accepted write whose effect on a read is certain: shows it before the shop is asked again. */
export const showAccepted = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  args: NoInfer<Partial<Args>>,
  change: Change<Answer>,
) => changeKnownAnswers(createReadTest(definition, args), (known: Answer) => change(known) ?? known)
