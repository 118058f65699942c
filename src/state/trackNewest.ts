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
