import { E_TIMEOUT, Mutex, type MutexInterface, withTimeout } from 'async-mutex'
import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'

const WAIT_LIMIT = 10 * TimeUtils.second
const HOLD_LIMIT = 30 * TimeUtils.second

export const createRequestLock = (): MutexInterface => withTimeout(new Mutex(), WAIT_LIMIT)

/** One call after the other, so that each carries the cookies that the one before it received. */
const apiLock = createRequestLock()

const acquire = async (lock: MutexInterface) => {
  try {
    return await lock.acquire()
  } catch (failure) {
    if (failure !== E_TIMEOUT) {
      throw failure
    }
    void log.info('Timed out waiting for api mutex to release, running the request without it')
    return noop
  }
}

/** A task that never ends keeps running, but frees the lock for the others after a while. */
export const runExclusiveRequest = async <Result>(task: () => Promise<Result>, lock = apiLock) => {
  const release = await acquire(lock)
  const holding = setTimeout(release, HOLD_LIMIT)
  try {
    return await task()
  } finally {
    clearTimeout(holding)
    release()
  }
}
