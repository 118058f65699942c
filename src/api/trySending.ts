import { PromiseStatus, type StatusResult } from '@/core/results'
import { makeRequest } from './client'
import { getRequestErrorMessage } from './getRequestErrorMessage'
import type { RequestApiDef } from './REQUEST_API'

/** Sends a write and says how it ended. It never fails; the problem is told in the shop's words, if it has any. */
export const trySending = async <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  problem: string,
): Promise<StatusResult> => {
  try {
    await makeRequest(definition)
  } catch (failure) {
    return { status: PromiseStatus.FAIL, error: getRequestErrorMessage(failure, problem) }
  }
  return { status: PromiseStatus.SUCCESS }
}
