import { StyleSheet, View } from 'react-native'
import type { ReviewRecord } from '@/api/records/review'
import { PageContainer } from '@/components/page/PageContainer'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { gap } from '@/theme/tokens'
import { OwnRating, ReviewProductSimpleInfo } from './ownReview'
import { EffectLines } from './ProductReview'
import { useUserReviewDetail } from './reviews'

/** One review that the customer has written. */
export const WrittenReview = ({ value }: { value: ReviewRecord }) => (
  <View style={styles.review}>
    <ReviewProductSimpleInfo value={value} />
    <OwnRating percent={value.reviewResultInPercent} />
    {!!value.title && <Typography bold>{value.title}</Typography>}
    <View>
      <EffectLines {...value} />
    </View>
    <Typography>{value.content}</Typography>
  </View>
)

export const ReviewDetailPage = ({ route }: ScreenProps<'ReviewDetail'>) => {
  const review = useUserReviewDetail(route.params.reviewId)
  return (
    <PageContainer swr={review} isForCustomers fullscreen scrollable padding={{ top: 0 }}>
      {review.data && <WrittenReview value={review.data} />}
    </PageContainer>
  )
}

const styles = StyleSheet.create({ review: { gap: gap.gap12 } })
