import { TimeUtils } from '@/core/TimeUtils'

// When the shop last told what costs money. An order needs recent prices.

type Thing = 'basket' | 'deliveries' | 'pickup points' | `pickup point ${string}` | 'payments'

const toldAt = new Map<Thing, number>()

export const noteTold = (thing: Thing) => {
  toldAt.set(thing, Date.now())
}

export const isToldWithin = (thing: Thing, age: number) => TimeUtils.getAge(toldAt.get(thing)) < age

/** For a thing that the customer has changed: until the shop tells it anew, we only have our own sum. */
export const forgetTold = (thing: Thing) => {
  toldAt.delete(thing)
}

/** Called when another customer takes the phone. */
export const forgetAllTold = () => toldAt.clear()
