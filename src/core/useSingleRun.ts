import { useRef, useState } from 'react'

/**
 * Runs an action once at a time. A call that comes while one is running does nothing and gives nothing. `isRunning` alone
 * would let through the second of two presses that come before the next drawing.
 */
export const useSingleRun = <Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) => {
  const isBusy = useRef(false)
  const [isRunning, setIsRunning] = useState(false)

  const run = async (...args: Args): Promise<Result | undefined> => {
    if (isBusy.current) {
      return undefined
    }
    isBusy.current = true
    setIsRunning(true)
    return action(...args).finally(() => {
      isBusy.current = false
      setIsRunning(false)
    })
  }

  return { run, isRunning }
}
