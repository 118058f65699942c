import { TimeUtils } from '@/core/TimeUtils'
import { hasSameWords } from '@/core/texts'
import type { CachedApiDef } from './CACHED_API'
import { changeKnownAnswers } from './readCache'
import { createReadTest } from './reread'

// The shop's reads can lag behind its writes. What it has accepted is applied to its answers until they tell of it.

/**
 * Changes the answer of a read as a write does. One that has the change already comes back as it is. Gives nothing if the
 * answer tells of something later, such as another device's change.
 */
export type Change<Answer> = (answer: Answer) => Answer | undefined

export const hasChange = <Answer>(answer: Answer, change: Change<Answer>) => {
  const changed = change(answer)
  return changed !== undefined && hasSameWords(changed, answer)
}

type AcceptedChange = {
  isMeant: (url: string) => boolean
  change: Change<unknown>
  hides?: string
  at: number
  /** When an answer first had the change, by its address. */
  toldAt: Map<string, number>
}

/** A change that the shop never tells of was not kept by it after all. */
const LONGEST_LAG = 10 * TimeUtils.minute
/**
 * The shop can answer from several copies of its data in turn: after an answer with the change, one without it may follow.
 */
const COPIES_DIFFER = 5 * TimeUtils.second

let accepted: AcceptedChange[] = []

/**
 * For an accepted write whose effect on a read is certain: shows the changed answer at once, and as long as the shop's own
 * answers lag behind. For a removal that can be taken back, `hides` is the subject of the write that adds the thing again.
 */
export const showAccepted = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  args: NoInfer<Partial<Args>>,
  change: Change<Answer>,
  hides?: string,
) => {
  const isMeant = createReadTest(definition, args)
  accepted = [...accepted, { isMeant, change: change as Change<unknown>, hides, at: Date.now(), toldAt: new Map() }]
  changeKnownAnswers(isMeant, (known: Answer) => change(known) ?? known)
}

/** Called after each accepted write: what it has added again must no longer be hidden by a removal before. */
export const stopHiding = (subject: string) => {
  accepted = accepted.filter(({ hides }) => hides !== subject)
}

/** Called when another customer takes the phone. */
export const forgetAccepted = () => {
  accepted = []
}

/** The answer with all changes that the shop has accepted lately, the oldest first. */
export const applyAccepted = <Answer>(url: string, answer: Answer) => {
  accepted = accepted.filter(({ at }) => TimeUtils.getAge(at) < LONGEST_LAG)
  const open = accepted.filter(
    ({ isMeant, toldAt }) => isMeant(url) && !(toldAt.has(url) && TimeUtils.getAge(toldAt.get(url)) > COPIES_DIFFER),
  )
  // Most reads have nothing to wait for, and one that was dropped has no answer.
  if (open.length === 0 || !answer) {
    return answer
  }
  let current: unknown = answer
  const told: AcceptedChange[] = []
  for (const one of open) {
    const changed = one.change(current) ?? current
    if (hasSameWords(changed, current)) told.push(one)
    current = changed
  }
  // A change and its reversal each alter an answer that has both. Only together do they leave it as it is.
  for (const { toldAt } of hasSameWords(current, answer) ? open : told) {
    if (!toldAt.has(url)) toldAt.set(url, Date.now())
  }
  return current as Answer
}
