import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import type { Pageable, SortOrder } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { useRecordList } from '@/components/lists/useRecordList'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useApiInScreen } from '@/data/reading/useApi'
import { useProductsData } from '@/shop/product/productData'
import type { Sorts } from '@/shop/search/SortBadge'
import { useFormPage } from '@/shop/signIn/formPage'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { rereadReviews } from './rereadReviews'

export const PRODUCT_REVIEWS_SORT: Sorts = [
  { id: 'DATE-DESC', sort: 'DATE', direction: 'DESC', text: 'Nejnovější' },
  { id: 'RATING_BEST_BENEFIT-DESC', sort: 'RATING_BEST_BENEFIT', direction: 'DESC', text: 'Nejpřínosnější' },
  { id: 'RATING-DESC', sort: 'RATING', direction: 'DESC', text: 'Nejlepší' },
  { id: 'RATING_WORST-DESC', sort: 'RATING_WORST', direction: 'DESC', text: 'Nejhorší' },
]

/** Nothing is read without a product. */
export const useProductReviewsData = (productId: string | undefined, pageable: Pageable, order: SortOrder) =>
  useApiInScreen(CACHED_API.PRODUCT_REVIEWS, productId, pageable, order)

export const useUserReviewsData = () => useRecordList(CACHED_API.REVIEWS, { pageSize: 30 }, useIsLoggedIn())

export const useUserReviewDetail = (reviewId: string) =>
  useApiInScreen(CACHED_API.REVIEW_DETAIL, useIsLoggedIn(), reviewId)

/** A customer writes one review of a product. */
export const useIsAddingReviewEnabled = (currentUserReviewId?: string | null) => useIsLoggedIn() && !currentUserReviewId

export const useReviewCreation = (productId: string) => {
  const product = useProductsData(productId)

  return async (review: ReviewBody): Promise<StatusResult> => {
    // The product names the customer's own review.
    const isCreated = noteRecords(product, (answer) => getRecords([answer.product.currentUserReviewId]))
    const result = await trySending(REQUEST_API.CREATE_REVIEW(productId, review), POPUP.createReviewError, {
      hasFixedText: true,
      isCreated,
    })
    if (result.status === PromiseStatus.SUCCESS) {
      // The shop may accept the call and yet keep nothing.
      if (!result.answer?.id && !(await isCreated())) {
        return { status: PromiseStatus.FAIL, error: POPUP.createReviewError }
      }
      await rereadReviews()
    }
    return result
  }
}

/** Saves an edited review and leaves its page. */
export const useReviewUpdate = (reviewId: string) => {
  const { mutate } = useUserReviewDetail(reviewId)

  const update = async (review: ReviewRecord) => {
    const result = await trySending(REQUEST_API.UPDATE_REVIEW(reviewId, review), POPUP.updateReviewError)
    if (result.status === PromiseStatus.SUCCESS) {
      // Should the review not be read again now, the next change must still start from this one.
      await mutate({ ...review, reviewResultInPercent: review.reviewResultInStars * 20 }, { revalidate: false })
      await reread(CACHED_API.REVIEW_DETAIL, true, reviewId)
      void rereadReviews()
    }
    return result
  }
  const { run: onSubmit, isRunning: isLoading } = useSingleRun(useFormPage(update, POPUP.updateReviewSuccess).onSubmit)

  return { onSubmit, isLoading }
}
