import { runExclusiveRequest } from '../src/api/calls/requestLock'

const CALLS = 20_000

const timePerCall = async (call: () => Promise<unknown>) => {
  const start = performance.now()
  for (let count = 0; count < CALLS; count += 1) {
    await call()
  }
  return (performance.now() - start) / CALLS
}

/** What the free request lock adds to one call, in milliseconds. */
export const measure = async (): Promise<Record<string, number>> => {
  const request = async () => {}
  await timePerCall(() => runExclusiveRequest(request))

  const locked = await timePerCall(() => runExclusiveRequest(request))
  const plain = await timePerCall(request)
  return { 'request lock, ms for each call': locked - plain }
}
