import type { ReviewRecord } from '@/api/records/review'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { DisablePressView } from '@/platform/drawing/DisablePressView'
import { sizes } from '@/theme/tokens'
import { ReviewProductSimpleInfo } from './ownReview'
import { ReviewForm } from './ReviewForm'
import { useReviewUpdate, useUserReviewDetail } from './reviews'
import { getReviewValues } from './reviewValues'

type ReviewUpdatePageProps = {
  value: ReviewRecord
  onSubmit: (review: ReviewRecord) => Promise<unknown>
  isLoading: boolean
}

/** Changes a review that the customer has written. */
export const ReviewUpdatePage = ({ value, onSubmit, isLoading }: ReviewUpdatePageProps) => (
  <DisablePressView isPressDisabled={isLoading}>
    <ReviewProductSimpleInfo value={value} style={{ marginHorizontal: sizes.screenHorizontalPadding }} />
    <ReviewForm
      initialValues={getReviewValues(value)}
      // The shop takes the whole record.
      onSubmit={(values) => onSubmit({ ...value, ...values })}
    />
  </DisablePressView>
)

export const ReviewUpdatePageContainer = ({ route }: ScreenProps<'ReviewUpdate'>) => {
  const { reviewId } = route.params
  const review = useUserReviewDetail(reviewId)
  const saving = useReviewUpdate(reviewId)
  // The first answer may be an old one. A form begun from it would take back what was changed since, such as on the web.
  const version = review.data && JSON.stringify(getReviewValues(review.data))
  return (
    <PageContainer swr={review} isForCustomers fullscreen scrollable>
      {review.data && <ReviewUpdatePage key={version} value={review.data} {...saving} />}
    </PageContainer>
  )
}
