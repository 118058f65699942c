import { log } from '@/core/log'
import { POPUP } from '@/core/Popup'
import { isDefined, sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import type { FormParts } from '@/platform/network/http.types'
import { getData, makeFormDataRequest, sendInTurn } from './client'
import { getRequestErrorMessage } from './getRequestErrorMessage'
import type { RequestApiDef } from './REQUEST_API'
import { type FailureKind, getFailureKind, getLoggedUrl, isUnclear, type ShopResponse } from './RequestFailure'

export type SendResult<Answer = unknown> =
  { status: PromiseStatus.SUCCESS; answer?: Answer } | { status: PromiseStatus.FAIL; error: string; kind: FailureKind }

type SendOptions<Answer> = {
  /** Shows the given text even where the shop has words of its own. */
  hasFixedText?: boolean
  /**
   * For a write that creates a record: asked when no clear answer came, it says whether the record is there all the same,
   * or gives the missing answer. Without it a customer who tries again would create it twice. `noteRecords` makes one.
   */
  isCreated?: () => Promise<boolean | Answer>
  /** Files and texts, sent in place of the body. It may take as long as it needs, while it moves on. */
  form?: FormParts
}

/** A customer has waited for the write already. */
const CHECK_LIMIT = 10 * TimeUtils.second

const checkCreated = async <Answer>(isCreated: () => Promise<boolean | Answer>) => {
  try {
    return await Promise.race([isCreated(), sleep(CHECK_LIMIT).then(() => false)])
  } catch {
    return false
  }
}

/** What the shop accepted is done, even when its words cannot be read: sent again, it would be done twice. */
const readAccepted = <Answer>(response: ShopResponse<Answer>) => {
  try {
    return getData(response)
  } catch {
    return undefined
  }
}

const upload = async <Answer, Body>(definition: RequestApiDef<Answer, Body>, form: FormParts) => {
  const answer = await makeFormDataRequest(definition, undefined, undefined, form)
  if (!isDefined(answer)) {
    // A refusal looks like this too.
    throw new Error()
  }
  return answer
}

const send = async <Answer, Body>(definition: RequestApiDef<Answer, Body>, form?: FormParts) =>
  form ? upload(definition, form) : readAccepted(await sendInTurn(definition))

/** Sends a write and says how it ended. It never fails; the problem is told in the shop's words, if it has any. */
export const trySending = async <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
  { hasFixedText = false, isCreated, form }: SendOptions<Answer> = {},
): Promise<SendResult<Answer>> => {
  try {
    return { status: PromiseStatus.SUCCESS, answer: await send(definition, form) }
  } catch (failure) {
    const kind = getFailureKind(failure)
    void log.info(`A write by "${definition.method}" to "${getLoggedUrl(definition.url)}" ended as ${kind}`)
    const created = isCreated && isUnclear(kind) && (await checkCreated(isCreated))
    if (created) {
      return { status: PromiseStatus.SUCCESS, ...(created !== true && { answer: created }) }
    }
    const problemText = kind === 'offline' ? POPUP.networkError : problem
    return {
      status: PromiseStatus.FAIL,
      error: hasFixedText ? problemText : getRequestErrorMessage(failure, problemText),
      kind,
    }
  }
}
