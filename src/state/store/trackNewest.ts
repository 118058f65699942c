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

/** Asks the server with a mark set meanwhile. Of calls that overlap, only the newest stores its answer and ends the mark. */
export const createRefresh = (setIsValidating: (isValidating: boolean) => void) => {
  const start = trackNewest()

  return async <Answer>(ask: () => Promise<Answer | undefined>, store: (answer: Answer) => void) => {
    const isNewest = start()
    setIsValidating(true)
    try {
      const answer = await ask()
      if (!answer) {
        throw new Error(UNREADABLE_ANSWER)
      }
      if (isNewest()) {
        store(answer)
      }
    } finally {
      if (isNewest()) {
        setIsValidating(false)
      }
    }
  }
}
