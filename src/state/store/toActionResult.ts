import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'

/** Makes an `ActionResult` of a promise, because no action of the store may fail towards a screen. */
export const toActionResult = async (
  work: Promise<unknown>,
  getError: (failure: unknown) => string,
): Promise<ActionResult> => {
  try {
    await work
    return SuccessEmptyResult
  } catch (failure) {
    return { ...FailEmptyResult, error: getError(failure) }
  }
}
