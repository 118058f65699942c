import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { noteHolder } from './calls/clientSession'
import { getChangeId, writeMemory } from './writeMemory'

/**
 * For a write that takes a whole record, of which the customer has changed only a part. The rest may have been changed on
 * another device since he saw it, so the newest record is read first. The subject is that of the write: its form is busy
 * during this read already.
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
  writeMemory.put(id, { subject, lookalikes: id, underWay, text })
  return underWay.finally(() => writeMemory.remove(id))
}
