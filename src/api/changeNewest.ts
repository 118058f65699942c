import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { noteHolder } from './calls/clientSession'

/**
 * For a write that takes a whole record, of which the customer has changed only a part: the rest may have been changed
 * elsewhere since he saw it, and comes from the newest one.
 */
export const changeNewest = async <Present, Fields extends object>(
  reading: Promise<Present | undefined>,
  problem: string,
  write: (present: Present) => Promise<StatusResult<Fields>>,
): Promise<StatusResult<Fields>> => {
  const isSameHolder = noteHolder()
  const present = await reading.catch(() => undefined)
  if (!isSameHolder()) {
    return UNHEARD
  }
  return present ? write(present) : { status: PromiseStatus.FAIL, error: problem }
}
