import { useSyncExternalStore } from 'react'
import { hasSameWords } from '@/core/texts'

/** A write that is under way, or whose end we or the customer do not know yet. */
export type OpenWrite = {
  subject: string
  /** Writes of the same group create records that cannot be told apart. */
  lookalikes: string
  underWay?: Promise<unknown>
  /** No answer has told the customer whether the shop has accepted it, so his next press asks the shop first. */
  isOpen?: boolean
  /** The ids that the shop listed before this write. Without them, no record can prove that the write has arrived. */
  idsBefore?: string[]
}

const writes = new Map<string, OpenWrite>()
/** The writes that create a record, the latest first. */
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
 * What the customer has begun: writes, and texts by their subject (`review 123`). It is kept outside the pages, because he
 * can leave them. A restart forgets it.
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
  /** Waits until no other write of this group is under way. */
  awaitLookalikes: (lookalikes: string) =>
    Promise.all([...writes.values()].map((other) => other.lookalikes === lookalikes && other.underWay)),

  noteSending: (write: OpenWrite, idsBefore: OpenWrite['idsBefore']) => {
    // A session that has ended may have been given a shorter list, so the ids of all lists count.
    write.idsBefore = idsBefore && [...(write.idsBefore ?? []), ...idsBefore]
    sendings = [write, ...sendings.filter((other) => other !== write)]
  },
  /**
   * Look-alikes are sent one at a time. So a record belongs to the last of them that was sent before it appeared.
   */
  isOwnRecord: (write: OpenWrite, id: string) =>
    !!write.idsBefore &&
    write === sendings.find(({ lookalikes, idsBefore }) => lookalikes === write.lookalikes && !idsBefore?.includes(id)),

  getDraft: (subject: string) => drafts.get(subject),
  keepDraft: (subject: string, values: unknown) => {
    drafts.set(subject, values)
    notify()
  },
  dropDraft: (subject: string) => {
    drafts.delete(subject)
    notify()
  },
  /** Called when a draft is sent. The result drops it once it has arrived, unless the customer has typed on since. */
  noteDraft: (subject: string) => {
    const text = drafts.get(subject)
    return () => {
      if (hasSameWords(drafts.get(subject), text)) writeMemory.dropDraft(subject)
    }
  },

  /** For the catalogue of components, where nobody needs what is typed: the result brings the former drafts back. */
  keepDraftsApart: () => {
    const before = [...drafts]
    return () => {
      drafts.clear()
      for (const [subject, values] of before) drafts.set(subject, values)
      notify()
    }
  },

  /** Called when another customer takes the phone. */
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
