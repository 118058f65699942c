import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { noteHolder } from './calls/clientSession'
import { getChangeId, writeMemory } from './writeMemory'

/**
 * For a write that takes a whole record, of which the customer has changed only a part: the rest may have been changed
 * elsewhere since he saw it, and comes from the newest one. The subject is that of the write: it is on its way already while
 * the newest is read.
 */
export const changeNewest = <Present, Fields extends object>(
  subject: string,
  reading: Promise<Present | undefined>,
  problem: string,
  write: (present: Present) => Promise<StatusResult<Fields>>,
): Promise<StatusResult<Fields>> => {
  const isSameHolder = noteHolder()
  const run = async (): Promise<StatusResult<Fields>> => {
    const present = await reading.catch(() => undefined)
    if (!isSameHolder()) {
      return UNHEARD
    }
    return present ? write(present) : { status: PromiseStatus.FAIL, error: problem }
  }
  const id = getChangeId(subject)
  const text = writeMemory.getDraft(subject)
  const underWay = run()
  writeMemory.put(id, { subject, among: id, underWay, text })
  return underWay.finally(() => writeMemory.remove(id))
}
