import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'

/** Tells the caller of a store's action how it ended, since actions never fail towards a screen. */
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
