import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import { useIsSending } from '@/api/writeMemory'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { DisablePressView } from '@/platform/views/DisablePressView'
import { sizes } from '@/theme/tokens'
import { ReviewProductSimpleInfo } from './ownReview'
import { ReviewForm } from './ReviewForm'
import { getReviewChangeSubject, useReviewUpdate, useUserReviewDetail } from './reviews'
import { getReviewValues } from './reviewValues'

type ReviewUpdateFormProps = { value: ReviewRecord; onSubmit: (changes: Partial<ReviewBody>) => Promise<unknown> }

/** Changes a review that the customer has written. */
export const ReviewUpdateForm = ({ value, onSubmit }: ReviewUpdateFormProps) => {
  const subject = getReviewChangeSubject(value.id)
  return (
    <DisablePressView isPressDisabled={useIsSending(subject)}>
      <ReviewProductSimpleInfo value={value} style={{ marginHorizontal: sizes.screenHorizontalPadding }} />
      <ReviewForm
        subject={subject}
        start={{ saved: getReviewValues(value) }}
        onSubmit={(_, changes) => onSubmit(changes)}
      />
    </DisablePressView>
  )
}

export const ReviewUpdatePage = ({ route }: ScreenProps<'ReviewUpdate'>) => {
  const { reviewId } = route.params
  const review = useUserReviewDetail(reviewId)
  const onSubmit = useReviewUpdate(reviewId)
  return (
    <PageContainer swr={review} isForCustomers fullscreen scrollable>
      {review.data && <ReviewUpdateForm value={review.data} onSubmit={onSubmit} />}
    </PageContainer>
  )
}
