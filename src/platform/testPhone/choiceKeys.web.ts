import type { KeyboardEvent } from 'react'
import type { ChoiceKeys } from './choiceKeys.types'

const STEPS: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }

const focusNeighbour = (choice: HTMLElement, step: number) => {
  const choices = choice.closest('[role=radiogroup]')?.querySelectorAll<HTMLElement>('[role=radio]')
  const all = Array.from(choices ?? [])
  all[all.indexOf(choice) + step]?.focus()
}

// Enter presses by itself; Space presses only what has the role of a button.
export const choiceKeys: ChoiceKeys['choiceKeys'] = (onPress) => ({
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const step = STEPS[event.key]
    if (event.target !== event.currentTarget || (event.key !== ' ' && !step)) return
    event.preventDefault()
    event.stopPropagation()
    if (step) focusNeighbour(event.currentTarget, step)
    else onPress()
  },
})

const SLIDER_STEPS: Partial<Record<string, number>> = {
  ArrowUp: 1,
  ArrowRight: 1,
  ArrowDown: -1,
  ArrowLeft: -1,
  PageUp: 10,
  PageDown: -10,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
}

export const sliderKeys: ChoiceKeys['sliderKeys'] = (moveBy) => ({
  onKeyDown: (event: KeyboardEvent) => {
    const steps = SLIDER_STEPS[event.key]
    if (!steps) return
    event.preventDefault()
    moveBy(steps)
  },
})

// Not at once: a dialog that opens first remembers which element has the focus, to give it back at its end.
export const focusChoice: ChoiceKeys['focusChoice'] = (choice) => setTimeout(() => choice?.focus(), 0)
