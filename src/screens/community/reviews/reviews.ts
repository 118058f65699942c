import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable, type Pageable, type SortOrder } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ReviewRecord } from '@/api/records/review'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useApiInScreen } from '@/data/useApi'
import { useGettingKey, useInfiniteApi } from '@/data/useInfiniteApi'
import type { Sorts } from '@/shop/search/SortBadge'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const PRODUCT_REVIEWS_SORT: Sorts = [
  { id: 'DATE-DESC', sort: 'DATE', direction: 'DESC', text: 'Nejnovější' },
  { id: 'RATING_BEST_BENEFIT-DESC', sort: 'RATING_BEST_BENEFIT', direction: 'DESC', text: 'Nejpřínosnější' },
  { id: 'RATING-DESC', sort: 'RATING', direction: 'DESC', text: 'Nejlepší' },
  { id: 'RATING_WORST-DESC', sort: 'RATING_WORST', direction: 'DESC', text: 'Nejhorší' },
]

/** Nothing is read without a product. */
export const useProductReviewsData = (productId: string | undefined, pageable: Pageable, order: SortOrder) =>
  useApiInScreen(CACHED_API.PRODUCT_REVIEWS, productId, pageable, order)

/** The customer's own reviews. */
export const useUserReviewsData = (pageable = defaultPageable) =>
  useInfiniteApi(useGettingKey(pageable, CACHED_API.REVIEWS, useIsLoggedIn()), CACHED_API.REVIEWS)

export const useUserReviewDetail = (reviewId: string) =>
  useApiInScreen(CACHED_API.REVIEW_DETAIL, useIsLoggedIn(), reviewId)

/** A customer writes one review of a product. */
export const useIsAddingReviewEnabled = (currentUserReviewId?: string | null) => useIsLoggedIn() && !currentUserReviewId

/** Saves an edited review and leaves its screen. */
export const useReviewUpdate = (reviewId: string) => {
  const navigation = useNavigation()
  const [isSaved, setIsSaved] = useState(false)
  const { run: onSubmit, isRunning } = useSingleRun(async (review: ReviewRecord) => {
    const result = await trySending(REQUEST_API.UPDATE_REVIEW(reviewId, review), POPUP.updateReviewError)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    setIsSaved(true)
    await Promise.all([reread(CACHED_API.REVIEW_DETAIL, true, reviewId), reread(CACHED_API.REVIEWS)])
    if (navigation.isFocused()) {
      navigation.goBack()
    }
    Popup.show(POPUP.updateReviewSuccess)
  })

  return { onSubmit, isLoading: isRunning || isSaved }
}
