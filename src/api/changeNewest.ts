import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { noteHolder } from './calls/clientSession'
import { writeMemory } from './writeMemory'

/**
 * For a write that takes a whole record, of which the customer has changed only a part. The rest may have been changed on
 * another device since he saw it, so the newest record is read first. The form of this subject is busy all the while, and
 * empty once the change has arrived: `write` needs no subject of its own.
 */
export const changeNewest = <Present, Fields extends object>(
  subject: string,
  reading: Promise<Present | undefined>,
  problem: string,
  write: (present: Present) => Promise<StatusResult<Fields>>,
): Promise<StatusResult<Fields>> => {
  const isSameHolder = noteHolder()
  const dropDraft = writeMemory.noteDraft(subject)
  const run = async (): Promise<StatusResult<Fields>> => {
    const present = await reading.catch(() => undefined)
    if (!isSameHolder()) {
      return UNHEARD
    }
    const result = present ? await write(present) : { status: PromiseStatus.FAIL as const, error: problem }
    if (result.status === PromiseStatus.SUCCESS) {
      dropDraft()
    }
    return result
  }
  const id = `change of ${subject}`
  const underWay = run()
  writeMemory.put(id, { subject, lookalikes: id, underWay })
  return underWay.finally(() => writeMemory.remove(id))
}
