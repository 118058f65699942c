import { POPUP } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { makeRequest } from './client'
import { getRequestErrorMessage } from './getRequestErrorMessage'
import type { RequestApiDef } from './REQUEST_API'
import { type FailureKind, getFailureKind } from './RequestFailure'

export type SendResult<Answer = unknown> =
  { status: PromiseStatus.SUCCESS; answer?: Answer } | { status: PromiseStatus.FAIL; error: string; kind: FailureKind }

type SendOptions = {
  /** Shows the given text even where the shop has words of its own. */
  hasFixedText?: boolean
  /**
   * For a write that creates a record: asked when no clear answer came, it says whether the record is there all the same.
   * Without it a customer who tries again would create it twice.
   */
  isCreated?: () => Promise<boolean>
}

/** After these the shop may have done what it was asked for. */
const isUnclear = (kind: FailureKind) => kind === 'offline' || kind === 'broken'

/** Sends a write and says how it ended. It never fails; the problem is told in the shop's words, if it has any. */
export const trySending = async <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  { hasFixedText = false, isCreated }: SendOptions = {},
): Promise<SendResult<Answer>> => {
  try {
    return { status: PromiseStatus.SUCCESS, answer: await makeRequest(definition) }
  } catch (failure) {
    const kind = getFailureKind(failure)
    if (isCreated && isUnclear(kind) && (await isCreated().catch(() => false))) {
      return { status: PromiseStatus.SUCCESS }
    }
    const problemText = kind === 'offline' ? POPUP.networkError : problem
    return {
      status: PromiseStatus.FAIL,
      error: hasFixedText ? problemText : getRequestErrorMessage(failure, problemText),
      kind,
    }
  }
}
