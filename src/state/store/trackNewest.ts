import { UNREADABLE_ANSWER } from '@/api/client'

/**
 * Answers arrive in any order, but only the one to the newest question may be stored.
 * Each call of the result begins a question and gives the test whether it is still the newest.
 */
export const trackNewest = () => {
  let newest = 0
  return () => {
    newest += 1
    const own = newest
    return () => own === newest
  }
}

/**
 * Asks the server, and sets the mark meanwhile. Of calls that overlap, only the newest answer is stored. The earlier calls
 * end together with the newest and with its outcome, so that their callers find what was stored.
 */
export const createRefresh = (setIsValidating: (isValidating: boolean) => void) => {
  const start = trackNewest()
  let newest = Promise.resolve()

  return <Answer>(ask: () => Promise<Answer | undefined>, store: (answer: Answer) => void) => {
    const isNewest = start()
    const run = async (): Promise<void> => {
      setIsValidating(true)
      const [result] = await Promise.allSettled([ask()])
      if (!isNewest()) {
        return newest
      }
      setIsValidating(false)
      if (result.status === 'rejected') {
        throw result.reason
      }
      if (!result.value) {
        throw new Error(UNREADABLE_ANSWER)
      }
      store(result.value)
    }
    newest = run()
    return newest
  }
}
