import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { type FailureKind, getFailureKind } from './RequestFailure'
import { type OpenWrite, writeMemory } from './writeMemory'

/** How to find out whether a write has arrived when its answer was lost. With neither of the two, it counts as failed. */
export type Asking<Answer> = {
  /** For a write that adds a record. The shop is also asked before the write, to recognise the new record afterwards. */
  created?: {
    /**
     * Reads the ids of all records that say the same. It must fail when the shop gives no list: an empty one means that
     * nothing has arrived.
     */
    findIds: () => Promise<string[]>
    /** The answer that was lost, made from the id of the record. */
    getAnswer?: (id: string) => Answer
    /**
     * For records that do not hold all that was written: names the group of writes whose records look alike. Then only a
     * record that was not there before proves that a write has arrived.
     */
    lookalikes?: string
  }
  /** For any other write: whether the shop's data are as the customer wants them. */
  isDone?: () => Promise<boolean>
}

type Finding<Answer> = {
  /** `unlisted` when the shop itself fails to say, `silent` when it is too slow. */
  state: 'done' | 'missing' | 'unlisted' | 'silent' | 'offline'
  answer?: Answer
  /** The records that are there now. */
  ids?: string[]
}

/** Short, because the customer has been waiting for the write already. */
const LIMIT = 10 * TimeUtils.second

/** Gives undefined when the shop takes too long. */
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

/** For `isDone` of a removal: whether reading the removed thing fails in this way. */
export const failsAs = async (kind: FailureKind, reading: Promise<unknown>) => {
  try {
    await reading
  } catch (failure) {
    if (getFailureKind(failure) === kind) return true
    throw failure
  }
  return false
}
