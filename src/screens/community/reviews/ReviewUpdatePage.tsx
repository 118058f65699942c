import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { DisablePressView } from '@/platform/drawing/DisablePressView'
import { sizes } from '@/theme/tokens'
import { ReviewProductSimpleInfo } from './ownReview'
import { ReviewForm } from './ReviewForm'
import { useReviewUpdate, useUserReviewDetail } from './reviews'
import { getReviewValues } from './reviewValues'

/** Changes a review that the customer has written. */
export const ReviewUpdatePage = ({ route }: ScreenProps<'ReviewUpdate'>) => {
  const { reviewId } = route.params
  const review = useUserReviewDetail(reviewId)
  const { onSubmit, isLoading } = useReviewUpdate(reviewId)
  const value = review.data

  return (
    <PageContainer swr={review} isForCustomers fullscreen scrollable>
      {value && (
        <DisablePressView isPressDisabled={isLoading}>
          <ReviewProductSimpleInfo value={value} style={{ marginHorizontal: sizes.screenHorizontalPadding }} />
          <ReviewForm
            initialValues={getReviewValues(value)}
            // The shop takes the whole record.
            onSubmit={(values) => onSubmit({ ...value, ...values })}
          />
        </DisablePressView>
      )}
    </PageContainer>
  )
}
