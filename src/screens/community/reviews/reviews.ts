import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import type { Pageable, SortOrder } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { writeMemory } from '@/api/writeMemory'
import { useRecordList } from '@/components/lists/useRecordList'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { hasSameWords, mergeEdit } from '@/core/texts'
import { readFromShop } from '@/data/reading/readFromShop'
import { useApiInScreen } from '@/data/reading/useApi'
import { sendChange } from '@/data/sendChange'
import type { Sorts } from '@/shop/search/SortBadge'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useFormPage } from '../useFormPage'
import { rereadReviews } from './rereadReviews'
import { getReviewValues } from './reviewValues'

export const PRODUCT_REVIEWS_SORT: Sorts = [
  { id: 'DATE-DESC', sort: 'DATE', direction: 'DESC', text: 'Nejnovější' },
  { id: 'RATING_BEST_BENEFIT-DESC', sort: 'RATING_BEST_BENEFIT', direction: 'DESC', text: 'Nejpřínosnější' },
  { id: 'RATING-DESC', sort: 'RATING', direction: 'DESC', text: 'Nejlepší' },
  { id: 'RATING_WORST-DESC', sort: 'RATING_WORST', direction: 'DESC', text: 'Nejhorší' },
]

/** Nothing is read without a product. */
export const useProductReviewsData = (productId: string | undefined, pageable: Pageable, order: SortOrder) =>
  useApiInScreen(CACHED_API.PRODUCT_REVIEWS, pageable, productId, order)

export const useUserReviewsData = () => useRecordList(CACHED_API.REVIEWS, { pageSize: 30 }, useIsLoggedIn())

export const useUserReviewDetail = (reviewId: string) =>
  useApiInScreen(CACHED_API.REVIEW_DETAIL, useIsLoggedIn(), reviewId)

/** A customer may write only one review of a product. */
export const useIsAddingReviewEnabled = (currentUserReviewId?: string | null) => useIsLoggedIn() && !currentUserReviewId

export const getReviewSubject = (productId: string) => `review ${productId}`

const isSameReview = (one: ReviewRecord, other: ReviewRecord) =>
  hasSameWords(getReviewValues(one), getReviewValues(other))

const withPercent = (review: ReviewRecord) => ({
  ...review,
  reviewResultInPercent: review.reviewResultInStars * 20,
})

const changeReview = (reviewId: string, changes: Partial<ReviewBody>, subject: string) => {
  // The text stays in the form's draft until the shop holds exactly these words.
  writeMemory.keepDraft(subject, changes)
  return changeNewest(
    subject,
    readFromShop(CACHED_API.REVIEW_DETAIL, true, reviewId),
    POPUP.networkError,
    async (stored): Promise<StatusResult> => {
      const review = { ...stored, ...getReviewValues(stored), ...changes }
      if (isSameReview(stored, review)) {
        return { status: PromiseStatus.SUCCESS }
      }
      return sendChange(
        REQUEST_API.UPDATE_REVIEW(reviewId, review),
        POPUP.updateReviewError,
        [CACHED_API.REVIEW_DETAIL, true, reviewId],
        (known) => mergeEdit(known, withPercent(stored), withPercent(review)),
      )
    },
  )
}

export const useReviewCreation =
  (productId: string) =>
  async (review: ReviewBody): Promise<StatusResult> => {
    const subject = getReviewSubject(productId)
    let foundId: string | null | undefined
    const isThere = async () => {
      foundId = (await readFromShop(CACHED_API.PRODUCTS, productId)).product.currentUserReviewId
      return !!foundId
    }

    const result = await trySending(REQUEST_API.CREATE_REVIEW(productId, review), POPUP.createReviewError, {
      hasFixedText: true,
      subject,
      // If changing the existing review fails, the next press is refused as a second review, and has to find it again.
      isDone: isThere,
    })
    if (result.status === PromiseStatus.FAIL) {
      return result
    }
    const earlierId = foundId
    // The shop may accept the call and yet keep nothing.
    if (!result.answer?.id && !earlierId && !(await isThere().catch(() => true))) {
      return { status: PromiseStatus.FAIL, error: POPUP.createReviewError }
    }
    // An earlier press may have created the review without an answer, and the customer may have changed the text since.
    const end = earlierId ? await changeReview(earlierId, review, subject) : result
    void rereadReviews()
    return end
  }

export const getReviewChangeSubject = (reviewId: string) => `review change ${reviewId}`

/** Saves an edited review and leaves its page. */
export const useReviewUpdate = (reviewId: string) => {
  const update = async (changes: Partial<ReviewBody>) => {
    const result = await changeReview(reviewId, changes, getReviewChangeSubject(reviewId))
    if (result.status === PromiseStatus.SUCCESS) {
      void reread(CACHED_API.REVIEW_DETAIL, true, reviewId)
      void rereadReviews()
    }
    return result
  }
  return useFormPage(update, POPUP.updateReviewSuccess).onSubmit
}
