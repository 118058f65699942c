/** Runs work that can wait once the phone has nothing else to do. The result calls it off. */
export const whenIdle = (work: () => void) => {
  const request = requestIdleCallback(work)
  return () => cancelIdleCallback(request)
}
