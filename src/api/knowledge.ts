import { TimeUtils } from '@/core/TimeUtils'
import { hasSameWords } from '@/core/texts'

type Thing = 'basket' | 'deliveries' | 'pickup points' | `pickup point ${string}` | 'payments'

const toldAt = new Map<Thing, number>()

/** The shop has just told it. What costs money must have been told lately. */
export const noteTold = (thing: Thing) => {
  toldAt.set(thing, Date.now())
}

/** It may be otherwise by now: what is known of it is only worked out here. */
export const noteDoubt = (thing: Thing) => {
  toldAt.delete(thing)
}

/** A phone's clock can be set back; the last time then lies ahead. */
export const isToldWithin = (thing: Thing, age: number) => Math.abs(Date.now() - (toldAt.get(thing) ?? 0)) < age

type AcceptedChange = {
  isMeant: (url: string) => boolean
  /** It leaves alone an answer that has the change already. */
  change: (answer: unknown) => unknown
  /** Names what was taken away and can come back. */
  removed?: string
  at: number
  /** The reads whose answers tell of it by now. */
  toldBy: Set<string>
}

const LONGEST_LAG = 30 * TimeUtils.second
/** Two copies can answer in turn: one that tells of a change may be followed by one that does not yet. */
const SHORTEST_LAG = 5 * TimeUtils.second

const getAge = ({ at }: AcceptedChange) => Math.abs(Date.now() - at)

let accepted: AcceptedChange[] = []

/** What the shop has accepted stands until its answers tell of it: they can lag behind. */
export const noteAccepted = (change: Omit<AcceptedChange, 'at' | 'toldBy'>) => {
  accepted = [...accepted, { ...change, at: Date.now(), toldBy: new Set() }]
}

/** What was taken away is there again: nothing may hide it. */
export const noteReturn = (removed: string) => {
  accepted = accepted.filter((change) => change.removed !== removed)
}

/** For somebody else who takes the phone. */
export const forgetKnowledge = () => {
  toldAt.clear()
  accepted = []
}

/** An answer with all that the shop has accepted of late, in that order. */
export const layAccepted = <Answer>(url: string, answer: Answer): Answer => {
  let laid: unknown = answer
  accepted = accepted.filter((change) => getAge(change) < LONGEST_LAG)
  for (const accepting of accepted) {
    const { isMeant, change, toldBy } = accepting
    if (laid && !toldBy.has(url) && isMeant(url)) {
      const changed = change(laid)
      if (getAge(accepting) > SHORTEST_LAG && hasSameWords(changed, laid)) {
        toldBy.add(url)
      }
      laid = changed
    }
  }
  return laid as Answer
}
