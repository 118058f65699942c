type Thing = 'basket' | 'deliveries' | 'pickup points' | `pickup point ${string}` | 'payments'

const toldAt = new Map<Thing, number>()

/** The shop has just told us this. What costs money must have been told lately. */
export const noteTold = (thing: Thing) => {
  toldAt.set(thing, Date.now())
}

/** The customer has changed this thing. Until the shop tells it anew, we only have our own sum. */
export const noteEstimate = (thing: Thing) => {
  toldAt.delete(thing)
}

/** Absolute, because a phone's clock can be set back: the noted time then lies in the future. */
export const isToldWithin = (thing: Thing, age: number) => Math.abs(Date.now() - (toldAt.get(thing) ?? 0)) < age

/** Called when another customer takes the phone. */
export const forgetKnowledge = () => toldAt.clear()
