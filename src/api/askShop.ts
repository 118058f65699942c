import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { type FailureKind, getFailureKind } from './RequestFailure'
import { type OpenWrite, writeMemory } from './writeMemory'

/** How the shop can be asked what has become of a write. Without either way, only its answer tells. */
export type Asking<Answer> = {
  /** For a write that adds a record. */
  created?: {
    /** Asks the shop for the ids of all records that could be the new one. It fails when the shop gives no list. */
    findIds: () => Promise<string[]>
    /** What the shop would have answered. */
    getAnswer?: (id: string) => Answer
    /** Names those writes whose records look like this one's, where these are more than repetitions of it. */
    among?: string
  }
  /** For any other: whether the shop has it as the customer wants it. */
  isDone?: () => Promise<boolean>
}

/** `unknown` when nobody can tell now, `unlisted` when the shop itself fails to say. */
type Finding<Answer> = { state: 'done'; answer?: Answer } | { state: 'missing' | 'unknown' | 'unlisted' }

/** The customer is waiting for the write already. */
const LIMIT = 10 * TimeUtils.second

/** Nothing stands for a shop that is too slow, which tells as little as a missing connection. */
const withLimit = <Result>(asking: Promise<Result>) =>
  Promise.race([asking, sleep(LIMIT).then((): undefined => undefined)])

const findAdded = <Answer>(write: OpenWrite, ids: string[], getAnswer?: (id: string) => Answer): Finding<Answer> => {
  const added = ids.filter((id) => !write.known?.includes(id)).slice(write.othersCreated)
  // One may belong to another write that waits for its answer too. Where it was asked before, somebody has to have it.
  const doubtful = write.isOpen ? 0 : write.known ? writeMemory.getRivals(write).length : added.length
  const id = added[doubtful]
  if (id !== undefined) {
    return { state: 'done', answer: getAnswer?.(id) }
  }
  return { state: added.length > 0 ? 'unknown' : 'missing' }
}

export const askShop = async <Answer>(
  write: OpenWrite,
  { created, isDone }: Asking<Answer>,
): Promise<Finding<Answer>> => {
  try {
    if (created) {
      const ids = await withLimit(created.findIds())
      return ids ? findAdded(write, ids, created.getAnswer) : { state: 'unknown' }
    }
    const isAsWanted = isDone ? await withLimit(isDone()) : false
    return { state: isAsWanted === undefined ? 'unknown' : isAsWanted ? 'done' : 'missing' }
  } catch (failure) {
    return { state: getFailureKind(failure) === 'offline' ? 'unknown' : 'unlisted' }
  }
}

/** The records that are there before a write. It goes out all the same when the shop does not tell. */
export const findKnown = async <Answer>({ created }: Asking<Answer>) => {
  try {
    return created && (await withLimit(created.findIds()))
  } catch {
    return undefined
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
