import { useState } from 'react'
import { useSingleRun } from '@/core/useSingleRun'
import { ButtonVariant } from './Button'

/**
 * Runs what a button is pressed for, once at a time, and gives the look that the button has meanwhile. The action tells by
 * `showSuccess` that its work is done; the success stays in sight until the action ends.
 */
export const useButtonRun = (action: (showSuccess: () => void) => Promise<unknown>) => {
  const [isDone, setIsDone] = useState(false)
  const { run, isRunning } = useSingleRun(async () => {
    setIsDone(false)
    await action(() => setIsDone(true))
  })

  const runningVariant = isDone ? ButtonVariant.SUCCESS : ButtonVariant.LOADING
  return { run, variant: isRunning ? runningVariant : ButtonVariant.NORMAL }
}
