import { getFingerprint } from '@/core/fingerprint'
import { log } from '@/core/log'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import type { FormParts } from '@/platform/network/http.types'
import { type Asking, askShop } from './askShop'
import { getSession, noteHolder } from './calls/clientSession'
import { makeFormDataRequest, readAccepted, sendInTurn } from './client'
import { getRequestErrorMessage } from './getRequestErrorMessage'
import type { RequestApiDef } from './REQUEST_API'
import { getFailureKind, getLoggedUrl, isUnclear } from './RequestFailure'
import { rereadCounts } from './rereadCounts'
import { type OpenWrite, writeMemory } from './writeMemory'

type SendResult<Answer> = StatusResult<{ answer?: Answer }>

export type SendOptions<Answer = unknown> = Asking<Answer> & {
  /** The customer is told the given problem even where the shop has words of its own. */
  hasFixedText?: boolean
  /**
   * Names what is written, such as `review 123`. Its form is busy while the write is on its way, and empty once that has
   * arrived.
   */
  subject?: string
  /** Files and texts, sent in place of the body. The upload has no time limit as long as it makes progress. */
  form?: FormParts
}

const succeed = <Answer>(answer?: Answer): SendResult<Answer> => ({
  status: PromiseStatus.SUCCESS,
  ...(answer !== undefined && { answer }),
})

const fail = (error: string) => ({ status: PromiseStatus.FAIL as const, error })

/**
 * Sends the write once. Where the answer does not tell whether the shop has accepted it, the shop is asked. If even that
 * tells nothing, the next press asks again.
 */
const send = async <Answer, Body>(
  write: OpenWrite,
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  isSameHolder: () => boolean,
  { form, hasFixedText, ...asking }: SendOptions<Answer>,
): Promise<SendResult<Answer>> => {
  const { created } = asking
  const isRepeated = !!write.isOpen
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
    // Without a list from before, any record of these words will count as the new one. Where records look alike, none will.
    const idsWithoutList = created.lookalikes ? undefined : (write.idsBefore ?? [])
    writeMemory.noteSending(write, before?.ids ?? idsWithoutList)
  }

  try {
    return succeed(readAccepted(await (form ? makeFormDataRequest(definition, form) : sendInTurn(definition))))
  } catch (failure) {
    const kind = getFailureKind(failure)
    void log.info(`A write by "${definition.method}" to "${getLoggedUrl(definition.url)}" ended as ${kind}`)
    const isLost = isUnclear(kind)
    // The shop refuses what it has already, from the first sending or from another device. So ask before calling it a
    // failure.
    const mayBeDone = isLost || (kind !== 'signedOut' && (isRepeated || asking.isDone))
    const after = mayBeDone ? await askShop(write, asking) : undefined
    if (after?.state === 'done') {
      return succeed(after.answer)
    }
    // A refusal because the session has ended says nothing about an earlier sending.
    write.isOpen = kind === 'signedOut' ? isRepeated : isLost && !!(created || asking.isDone)
    if (kind === 'offline' || (isLost && after?.state !== 'missing')) {
      return fail(POPUP.networkError)
    }
    return fail(hasFixedText ? problem : getRequestErrorMessage(failure, problem))
  }
}

/**
 * Sends a write and says how it ended. It never fails: a problem is told in the shop's words, if it has any. A second press
 * joins the write while that is under way. If another customer has taken the phone meanwhile, the result is `UNHEARD`.
 */
export const trySending = <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  options: SendOptions<Answer> = {},
): Promise<SendResult<Answer>> => {
  const isSameHolder = noteHolder()
  const address = `${definition.method} ${definition.url}`
  const { subject = address, form, created } = options
  const id = [getSession().getHolder(), address, subject, getFingerprint(form ?? definition.data)].join(' ')
  const write: OpenWrite = writeMemory.find(id) ?? { subject, lookalikes: created?.lookalikes ?? id }
  if (write.underWay) {
    return write.underWay as Promise<SendResult<Answer>>
  }
  // Wait for look-alikes: later nobody could tell whose record is whose.
  const others = writeMemory.awaitLookalikes(write.lookalikes)
  const dropDraft = writeMemory.noteDraft(subject)

  const run = async () => {
    await others
    const result = await send(write, definition, problem, isSameHolder, options)
    write.underWay = undefined
    if (writeMemory.find(id) !== write) {
      // Another customer has taken the phone, and `writeMemory` has forgotten this write.
      return UNHEARD
    }
    if (result.status === PromiseStatus.SUCCESS) {
      // A customer who was signed out meanwhile has heard nothing. When he comes back, he must not add the record again.
      write.isOpen = !!created && !isSameHolder()
      dropDraft()
      rereadCounts(definition)
    }
    if (write.isOpen) {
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
