import { useSyncExternalStore } from 'react'

/** A write that is under way, or of which nobody knows yet what the shop has made of it. */
export type OpenWrite = {
  subject: string
  /** Writes with the same mark create records that look alike. */
  among: string
  underWay?: Promise<unknown>
  /** The draft that a change has begun with. */
  text?: unknown
  /** It went out before, without an answer that says what has become of it. */
  isOpen?: boolean
  /** The records that were there before it. Without them, none can prove that it has arrived. */
  known?: string[]
  /** Its record was created while the customer was not there to hear of it. */
  isUntold?: boolean
}

/** Of a change that reads the newest record first. */
export const getChangeId = (subject: string) => `change of ${subject}`

const writes = new Map<string, OpenWrite>()
/** Those that create a record, the latest first. */
let sendings: OpenWrite[] = []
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
  put: (id: string, write: OpenWrite) => {
    writes.set(id, write)
    notify()
  },
  remove: (id: string) => {
    writes.delete(id)
    notify()
  },
  /** Ends when no other write of this mark is under way. */
  awaitOthers: (among: string) =>
    Promise.all([...writes.values()].map((other) => other.among === among && other.underWay)),

  noteSending: (write: OpenWrite, known: OpenWrite['known']) => {
    // To a session that has ended, the shop may give a shorter list.
    write.known = known && [...(write.known ?? []), ...known]
    sendings = [write, ...sendings.filter((other) => other !== write)]
  },
  /** They go out one after the other, so a record is that of the latest before which it was not there. */
  isOwnRecord: (write: OpenWrite, id: string) =>
    !!write.known && write === sendings.find(({ among, known }) => among === write.among && !known?.includes(id)),

  getDraft: (subject: string) => drafts.get(subject),
  keepDraft: (subject: string, values: unknown) => {
    drafts.set(subject, values)
    notify()
  },
  dropDraft: (subject: string) => {
    drafts.delete(subject)
    notify()
  },

  /** For a visit whose texts are of use to nobody: the result gives back the drafts of before it. */
  keepDraftsApart: () => {
    const before = [...drafts]
    return () => {
      drafts.clear()
      for (const [subject, values] of before) drafts.set(subject, values)
      notify()
    }
  },

  /** For somebody else who takes the phone. */
  forget: () => {
    writes.clear()
    sendings = []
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
