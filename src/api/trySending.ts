import { getFingerprint } from '@/core/fingerprint'
import { log } from '@/core/log'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { hasSameWords } from '@/core/texts'
import type { FormParts } from '@/platform/network/http.types'
import { type Asking, askShop } from './askShop'
import { getSession, noteHolder } from './calls/clientSession'
import { makeFormDataRequest, readAccepted, sendInTurn } from './client'
import { getRequestErrorMessage } from './getRequestErrorMessage'
import { noteReturn } from './knowledge'
import type { RequestApiDef } from './REQUEST_API'
import { getFailureKind, getLoggedUrl, isUnclear } from './RequestFailure'
import { rereadCounts } from './rereadCounts'
import { getChangeId, type OpenWrite, writeMemory } from './writeMemory'

type SendResult<Answer> = StatusResult<{ answer?: Answer }>

export type SendOptions<Answer = unknown> = Asking<Answer> & {
  /** Shows the given text even where the shop has words of its own. */
  hasFixedText?: boolean
  /** What is written, as `review 123`: its form is busy as long as it is on its way, and empty when it has arrived. */
  subject?: string
  /** The subject takes one such write, whatever its words. */
  isSingle?: boolean
  /** Files and texts, sent in place of the body. It may take as long as it needs, while it moves on. */
  form?: FormParts
}

const succeed = <Answer>(answer?: Answer): SendResult<Answer> => ({
  status: PromiseStatus.SUCCESS,
  ...(answer !== undefined && { answer }),
})

const fail = (error: string) => ({ status: PromiseStatus.FAIL as const, error })

/** Sends once, and asks the shop wherever no answer tells what has become of it. Leaves the write open while nobody knows. */
const send = async <Answer, Body>(
  write: OpenWrite,
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  isSameHolder: () => boolean,
  { form, hasFixedText, ...asking }: SendOptions<Answer>,
): Promise<SendResult<Answer>> => {
  const { created } = asking
  const isRepeated = write.isOpen
  const before = isRepeated || created ? await askShop(write, asking) : undefined
  if (!isSameHolder()) {
    return UNHEARD
  }
  if (before?.state === 'done') {
    return succeed(before.answer)
  }
  if (before?.state === 'offline' || (isRepeated && before?.state === 'silent')) {
    return fail(POPUP.networkError)
  }
  if (created) {
    const unlisted = created.among ? undefined : (write.known ?? [])
    writeMemory.noteSending(write, before?.ids ?? unlisted)
  }

  try {
    return succeed(readAccepted(await (form ? makeFormDataRequest(definition, form) : sendInTurn(definition))))
  } catch (failure) {
    const kind = getFailureKind(failure)
    void log.info(`A write by "${definition.method}" to "${getLoggedUrl(definition.url)}" ended as ${kind}`)
    if (kind === 'missing' && definition.method === 'DELETE' && !asking.isDone) {
      return succeed()
    }
    const isLost = isUnclear(kind)
    // What exists already is refused, be it from the first sending or from another window.
    const mayBeDone = isLost || (kind !== 'signedOut' && (isRepeated || asking.isDone))
    const after = mayBeDone ? await askShop(write, asking) : undefined
    if (after?.state === 'done') {
      return succeed(after.answer)
    }
    // To a session that has ended, the shop says nothing of what was sent before.
    write.isOpen = kind === 'signedOut' ? isRepeated : isLost && !!(created || asking.isDone)
    if (kind === 'offline' || (isLost && after?.state !== 'missing')) {
      return fail(POPUP.networkError)
    }
    return fail(hasFixedText ? problem : getRequestErrorMessage(failure, problem))
  }
}

/**
 * Sends a write and says how it ended. It never fails; the problem is told in the shop's words, if it has any. Pressed
 * again while it is under way, it is the same write. Who no longer holds the phone hears nothing: the error is empty then.
 */
export const trySending = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  options: SendOptions<Answer> = {},
): Promise<SendResult<Answer>> => {
  const isSameHolder = noteHolder()
  const address = `${definition.method} ${definition.url}`
  const { subject = address, isSingle, form, created } = options
  const words = isSingle ? '' : getFingerprint(form ?? definition.data)
  const id = [getSession().getHolder(), address, subject, words].join(' ')
  const write: OpenWrite = writeMemory.find(id) ?? { subject, among: created?.among ?? id }
  if (write.underWay) {
    return write.underWay as Promise<SendResult<Answer>>
  }
  // The shop's list could not tell which of two such records is whose.
  const others = writeMemory.awaitOthers(write.among)
  const { text } = writeMemory.find(getChangeId(subject)) ?? { text: writeMemory.getDraft(subject) }

  const run = async () => {
    await others
    const result = write.isUntold ? succeed<Answer>() : await send(write, definition, problem, isSameHolder, options)
    write.underWay = undefined
    if (writeMemory.find(id) !== write) {
      // Forgotten with the one who had begun it.
      return UNHEARD
    }
    if (result.status === PromiseStatus.SUCCESS) {
      write.isOpen = false
      write.isUntold = !isSameHolder() && !!created
      // Something else may have been typed since.
      if (hasSameWords(writeMemory.getDraft(subject), text)) {
        writeMemory.dropDraft(subject)
      }
      noteReturn(subject)
      rereadCounts(definition)
    }
    if (write.isOpen || write.isUntold) {
      writeMemory.put(id, write)
    } else {
      writeMemory.remove(id)
    }
    return isSameHolder() ? result : UNHEARD
  }
  write.underWay = run()
  writeMemory.put(id, write)
  return write.underWay as Promise<SendResult<Answer>>
}
