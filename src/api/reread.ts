import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import type { CachedApiDef } from './CACHED_API'
import { getSession } from './calls/clientSession'
import { getAddressPattern } from './composePath'
import { noteAccepted } from './knowledge'
import { changeKnownAnswers, noteAnswers, revalidateReads } from './readCache'

type Source<Args extends unknown[], Answer = unknown> = Pick<
  CachedApiDef<Args, Answer>,
  'endpoint' | 'version' | 'url' | 'answer'
>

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
 * Finds the addresses that were read by the definition with these arguments: all pages of a list, whichever page is given.
 * Without arguments, everything that was read by the definition.
 */
const createReadTest = <Args extends unknown[]>(definition: Source<Args>, args: Partial<Args>) => {
  const environmentUrl = getSession().getEnvironmentUrl()
  const isMeant = createAddressTest(definition, args)
  return (url: string) => url.startsWith(environmentUrl) && isMeant(url.slice(environmentUrl.length))
}

/** Reads again after a write: at once what a screen shows, the rest when it is asked for next. It never fails. */
export const reread = <Args extends unknown[]>(
  definition: Source<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => revalidateReads(createReadTest(definition, args))

/** Waits before asking again, while the answer stays the same. */
const PAUSES = [1, 1, 2, 4].map((seconds) => seconds * TimeUtils.second)

/**
 * Like `reread`, for an answer that the write must have changed. The shop's answers can lag behind: one that is still the
 * same is read again a little later, but nobody waits for that.
 */
export const rereadUntilChanged = async <Args extends unknown[]>(
  definition: Source<Args>,
  ...args: NoInfer<Partial<Args>>
): Promise<void> => {
  const isMeant = createReadTest(definition, args)
  const isAsBefore = noteAnswers()
  const lookLater = async () => {
    for (const pause of PAUSES) {
      await sleep(pause)
      await revalidateReads(isMeant, isAsBefore)
    }
  }
  await revalidateReads(isMeant)
  void lookLater()
}

/**
 * For an accepted write whose effect on a read is certain. Shows the changed answer at once, and as long as the shop's
 * answers lag behind. An answer that has the change already must come back as it is. For a removal that can be taken back,
 * `hides` is the subject of the write that adds the thing again.
 */
export const showAccepted = <Args extends unknown[], Answer>(
  definition: Source<Args, Answer>,
  args: NoInfer<Partial<Args>>,
  change: (answer: Answer) => Answer,
  hides?: string,
) => {
  const isMeant = createReadTest(definition, args)
  noteAccepted({ isMeant, change: change as (answer: unknown) => unknown, hides })
  changeKnownAnswers(isMeant, change)
}
