import { useSyncExternalStore } from 'react'

/** A write that is under way, or of which nobody knows yet what the shop has made of it. */
export type OpenWrite = {
  subject: string
  /** Writes with the same mark create records that look alike. */
  among: string
  underWay?: Promise<unknown>
  /** It went out before, without an answer that says what has become of it. */
  isOpen?: boolean
  /** The records that were there before it. */
  known?: string[]
  /** How many that look like its own were created by others since. */
  othersCreated: number
  /** Its record was created while the customer was not there to hear of it. */
  isUntold?: boolean
}

const writes = new Map<string, OpenWrite>()
/** By the mark: the records that were there before the latest write, and how many there are more by now. */
const tallies = new Map<string, Pick<OpenWrite, 'known' | 'othersCreated'>>()
const drafts = new Map<string, unknown>()
const listeners = new Set<() => void>()

const notify = () => {
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/**
 * What the one who holds the phone has begun: writes, and texts by their subject (`review 123`). It belongs to no page,
 * because pages are left. A restart forgets it.
 */
export const writeMemory = {
  find: (id: string) => writes.get(id),
  /** The latest sending stands last. */
  put: (id: string, write: OpenWrite) => {
    writes.delete(id)
    writes.set(id, write)
    notify()
  },
  remove: (id: string) => {
    writes.delete(id)
    notify()
  },
  /** The others whose records look like this one's. */
  getRivals: (write: OpenWrite) =>
    [...writes.values()].filter((other) => other !== write && other.among === write.among),

  /** It went well: the others must not take its record for theirs. */
  count: (write: OpenWrite) => {
    for (const rival of writeMemory.getRivals(write)) rival.othersCreated += 1
    tallies.set(write.among, { known: write.known, othersCreated: write.othersCreated + 1 })
  },
  /** For a write before which the shop does not list its records. */
  getTally: (among: string) => tallies.get(among),

  getDraft: (subject: string) => drafts.get(subject),
  keepDraft: (subject: string, values: unknown) => {
    drafts.set(subject, values)
    notify()
  },
  dropDraft: (subject: string) => {
    drafts.delete(subject)
    notify()
  },

  /** For somebody else who takes the phone. */
  forget: () => {
    writes.clear()
    tallies.clear()
    drafts.clear()
    notify()
  },
}

export const isSending = (subject: string) =>
  [...writes.values()].some((write) => write.subject === subject && write.underWay !== undefined)

/** Whether something of this subject is on its way, even from a page that was left. */
export const useIsSending = (subject: string) => useSyncExternalStore(subscribe, () => isSending(subject))

/** Whether something was typed for this subject that has not arrived. */
export const useHasDraft = (subject: string) => useSyncExternalStore(subscribe, () => drafts.has(subject))
