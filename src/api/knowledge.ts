import { TimeUtils } from '@/core/TimeUtils'
import { hasSameWords } from '@/core/texts'

type Thing = 'basket' | 'deliveries' | 'pickup points' | `pickup point ${string}` | 'payments'

const toldAt = new Map<Thing, number>()

/** The shop has just told us this. What costs money must have been told lately. */
export const noteTold = (thing: Thing) => {
  toldAt.set(thing, Date.now())
}

/** The customer has changed it. Until the shop answers again, we only have our own sum. */
export const noteEstimate = (thing: Thing) => {
  toldAt.delete(thing)
}

/** Absolute, because a phone's clock can be set back: the noted time then lies in the future. */
export const isToldWithin = (thing: Thing, age: number) => Math.abs(Date.now() - (toldAt.get(thing) ?? 0)) < age

type AcceptedChange = {
  isMeant: (url: string) => boolean
  /** An answer that has the change already must come back as it is. */
  change: (answer: unknown) => unknown
  /** What the change takes away, if it can be added again: the name that `stopHiding` is given then. */
  hides?: string
  at: number
  /** The addresses whose answers have the change by now. */
  toldBy: Set<string>
}

const LONGEST_LAG = 30 * TimeUtils.second
/**
 * The shop can answer from several copies of its data in turn: after an answer with the change, one without it may follow.
 */
const SHORTEST_LAG = 5 * TimeUtils.second

const getAge = ({ at }: AcceptedChange) => Math.abs(Date.now() - at)

let accepted: AcceptedChange[] = []

/** The shop has accepted a change. Its answers can lag behind, so we apply the change to them until they have it. */
export const noteAccepted = (change: Omit<AcceptedChange, 'at' | 'toldBy'>) => {
  accepted = [...accepted, { ...change, at: Date.now(), toldBy: new Set() }]
}

/** The customer has added it again, so the removal before must no longer hide it. */
export const stopHiding = (hides: string) => {
  accepted = accepted.filter((change) => change.hides !== hides)
}

/** Called when another customer takes the phone. */
export const forgetKnowledge = () => {
  toldAt.clear()
  accepted = []
}

/** The answer with all changes that the shop has accepted lately, the oldest first. */
export const applyAccepted = <Answer>(url: string, answer: Answer): Answer => {
  let current: unknown = answer
  accepted = accepted.filter((change) => getAge(change) < LONGEST_LAG)
  for (const accepting of accepted) {
    const { isMeant, change, toldBy } = accepting
    if (current && !toldBy.has(url) && isMeant(url)) {
      const changed = change(current)
      if (getAge(accepting) > SHORTEST_LAG && hasSameWords(changed, current)) {
        toldBy.add(url)
      }
      current = changed
    }
  }
  return current as Answer
}
