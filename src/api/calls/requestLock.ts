import { E_TIMEOUT, Mutex, type MutexInterface, withTimeout } from 'async-mutex'
import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'

type Release = MutexInterface.Releaser

const WAIT_LIMIT = 10 * TimeUtils.second
const HOLD_LIMIT = 30 * TimeUtils.second
/** A slow read must not hold up all others. Cookies that it brings after later ones are not taken. */
const READ_HOLD_LIMIT = 3 * TimeUtils.second
/** The most that a customer waits for a read that nobody looks at, or for an upload on its way. */
const BACKGROUND_HOLD_LIMIT = TimeUtils.second
const BEHIND_ALL_OTHERS = -1

const apiMutex = new Mutex()
/** One call after the other, so that each carries the cookies that the one before it received. */
const apiLock = withTimeout(apiMutex, WAIT_LIMIT)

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
const runHolding = async <Result>(release: Release, limit: number, task: () => Promise<Result>) => {
  const holding = setTimeout(release, limit)
  try {
    return await task()
  } finally {
    clearTimeout(holding)
    release()
  }
}

/**
 * Runs a call when its turn has come. Where nobody stands in line, it leaves at once: after even the shortest wait, a page
 * would be drawn before its request goes out.
 */
export const runExclusiveRequest = async <Result>(
  task: () => Promise<Result>,
  lock = apiLock,
  holdLimit = HOLD_LIMIT,
) => {
  const isFree = !lock.isLocked()
  const turn = acquire(lock)
  const release = isFree ? async () => (await turn)() : await turn
  return runHolding(release, holdLimit, task)
}

export const runRead = <Result>(task: () => Promise<Result>) => runExclusiveRequest(task, apiLock, READ_HOLD_LIMIT)

/** Others hardly wait for an upload: it may take minutes, and its answer brings no cookies that they need. */
export const runUpload = <Result>(task: () => Promise<Result>) =>
  runExclusiveRequest(task, apiLock, BACKGROUND_HOLD_LIMIT)

/** The reads that wait in the background, by their address, each with what puts it in line with the others. */
const waitingInBackground = new Map<string, () => void>()

const acquireInBackground = (url: string) =>
  new Promise<Release>((resolve) => {
    let isWaiting = true
    const start = (release: Release) => {
      if (!isWaiting) {
        // A hurried read stands in line twice.
        release()
        return
      }
      isWaiting = false
      waitingInBackground.delete(url)
      resolve(release)
    }
    waitingInBackground.set(url, () => void acquire(apiLock).then(start))
    // The reads of a page that is drawn at the same time stand in line first.
    void Promise.resolve()
      .then(() => apiMutex.acquire(BEHIND_ALL_OTHERS))
      .then(start)
  })

/** For reads that no customer waits for: they go one at a time, and only while nothing else is in line. */
export const runBackgroundRequest = async <Result>(url: string, task: () => Promise<Result>) =>
  runHolding(await acquireInBackground(url), BACKGROUND_HOLD_LIMIT, task)

/** Called when a page needs this address: its read must no longer wait in the background. */
export const hurryRequest = (url: string) => waitingInBackground.get(url)?.()
