import { playedSystem } from '../system/playedSystem'
import type { ChosenAnswers, Outcome, RecordedCall, TestPhone } from './testPhone.types'

type AnyOutcome = Outcome<ChosenAnswers[keyof ChosenAnswers]>
type OpenRoute = (route: string, params?: object) => void
type Memory = { calls: RecordedCall[]; outcomes: { name: string; outcome: AnyOutcome }[] }

const STORAGE_KEY = 'ryxPhone.memory'
const MOST_CALLS = 1000
export const PUSH_PERMISSION_EVENT = 'ryxPhone.pushPermission'

const restoreMemory = (): Memory => {
  const text = sessionStorage.getItem(STORAGE_KEY)
  return text ? JSON.parse(text) : { calls: [], outcomes: [] }
}

const memory = restoreMemory()
addEventListener('pagehide', () => sessionStorage.setItem(STORAGE_KEY, JSON.stringify(memory)))

export const recordCall = (name: string, details?: unknown) => {
  memory.calls.push({ name, details })
  if (memory.calls.length > MOST_CALLS) memory.calls.shift()
}

const takeOutcome = (name: string) => {
  const index = memory.outcomes.findIndex((chosen) => chosen.name === name)
  return index < 0 ? undefined : memory.outcomes.splice(index, 1)[0]?.outcome
}

/** Records a call and gives the outcome that a test chose for it, else the usual answer; null is a customer's cancelling. */
export const playCall = async <Name extends keyof ChosenAnswers>(
  name: Name,
  details: unknown,
  giveUsual: () => ChosenAnswers[Name] | null | Promise<ChosenAnswers[Name] | null>,
): Promise<ChosenAnswers[Name] | null> => {
  recordCall(name, details)
  // `choose` accepts only outcomes that fit the name.
  const outcome = takeOutcome(name) as Outcome<ChosenAnswers[Name]> | undefined
  if (outcome?.delay) await new Promise((resolve) => setTimeout(resolve, outcome.delay))
  if (outcome?.kind === 'failed') throw new Error(outcome.message)
  if (outcome?.kind === 'cancelled') return null
  return outcome ? outcome.answer : giveUsual()
}

let giveOpener: (open: OpenRoute) => void
const opener = new Promise<OpenRoute>((resolve) => {
  giveOpener = resolve
})
/** Called when the navigation is ready; what a test opens earlier waits for it. */
export const offerRoutes = (open: OpenRoute) => giveOpener(open)

const testPhone: TestPhone = {
  system: playedSystem,
  calls: (name) => memory.calls.filter((call) => name === undefined || call.name === name),
  forgetCalls: () => {
    memory.calls = []
  },
  choose: (name, outcome) => {
    memory.outcomes.push({ name, outcome })
  },
  changePushPermission: (isAllowed) => {
    dispatchEvent(new CustomEvent(PUSH_PERMISSION_EVENT, { detail: isAllowed }))
  },
  open: async (route, params) => {
    const openRoute = await opener
    openRoute(route, params)
  },
}

window.ryxPhone = testPhone
