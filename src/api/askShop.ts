import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { type FailureKind, getFailureKind } from './RequestFailure'
import { type OpenWrite, writeMemory } from './writeMemory'

/** How the shop can be asked what has become of a write. Without either way, only its answer tells. */
export type Asking<Answer> = {
  /** For a write that adds a record. The shop is asked before it, too. */
  created?: {
    /** Asks the shop for the ids of all records that say the same. It fails when the shop gives no list. */
    findIds: () => Promise<string[]>
    /** What the shop would have answered. */
    getAnswer?: (id: string) => Answer
    /**
     * Where the records do not hold all that was written: names the writes whose records look alike. Only a record that
     * was not there before proves anything then.
     */
    among?: string
  }
  /** For any other: whether the shop has it as the customer wants it. */
  isDone?: () => Promise<boolean>
}

type Finding<Answer> = {
  /** `unlisted` when the shop itself fails to say, `silent` when it is too slow. */
  state: 'done' | 'missing' | 'unlisted' | 'silent' | 'offline'
  answer?: Answer
  /** The records that are there now. */
  ids?: string[]
}

/** The customer is waiting for the write already. */
const LIMIT = 10 * TimeUtils.second

/** Nothing stands for a shop that is too slow. */
const withLimit = <Result>(asking: Promise<Result>) =>
  Promise.race([asking, sleep(LIMIT).then((): undefined => undefined)])

export const askShop = async <Answer>(
  write: OpenWrite,
  { created, isDone }: Asking<Answer>,
): Promise<Finding<Answer>> => {
  try {
    if (created) {
      const ids = await withLimit(created.findIds())
      const own = ids?.find((id) => writeMemory.isOwnRecord(write, id))
      if (own !== undefined) {
        return { state: 'done', answer: created.getAnswer?.(own) }
      }
      return { state: ids ? 'missing' : 'silent', ids }
    }
    const isAsWanted = isDone ? await withLimit(isDone()) : false
    return { state: isAsWanted === undefined ? 'silent' : isAsWanted ? 'done' : 'missing' }
  } catch (failure) {
    return { state: getFailureKind(failure) === 'offline' ? 'offline' : 'unlisted' }
  }
}

/** For `isDone` of a write that takes something away: whether asking for it fails in the way that says so. */
export const failsAs = async (kind: FailureKind, reading: Promise<unknown>) => {
  try {
    await reading
  } catch (failure) {
    if (getFailureKind(failure) === kind) return true
    throw failure
  }
  return false
}
