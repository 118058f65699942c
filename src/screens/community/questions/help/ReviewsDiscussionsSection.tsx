import { StyleSheet, View } from 'react-native'
import type { DiscussionThreadRecord } from '@/api/records/discussion'
import type { ReviewDiscussionRestriction } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import type { RootStackParamList } from '@/navigation/routes'
import { TopDiscussions } from '@/shop/discussion/TopDiscussions'
import { MemoSearchButton } from '@/shop/search/SearchButton'
import { gap, sizes } from '@/theme/tokens'
import { MemoProductDetailReviews } from '../../reviews/MemoProductDetailReviews'
import { KEYWORD_PLACEHOLDER } from '../techQuestions'

const isReadable = (restriction?: ReviewDiscussionRestriction) => restriction === 'ALLOW' || restriction === 'READONLY'

type ReviewsDiscussionsSectionProps = {
  product: RootStackParamList['TechQuestionsProductDetail']['product']
  /** Both are absent until the product has been read. */
  reviewRestriction?: ReviewDiscussionRestriction
  discussionRestriction?: ReviewDiscussionRestriction
  discussions: DiscussionThreadRecord[]
  showAllTopics: () => void
  showComments: (threadId: string) => void
  onSearchInputPress: () => void
  /** Called with the distance of the two blocks from the top of this section. */
  setReviewsCoords: (y: number) => void
  setDiscussionCoords: (y: number) => void
}

/** What others wrote of the product, and the way to search it. */
export const ReviewsDiscussionsSection = ({
  product,
  reviewRestriction,
  discussionRestriction,
  discussions,
  showAllTopics,
  showComments,
  onSearchInputPress,
  setReviewsCoords,
  setDiscussionCoords,
}: ReviewsDiscussionsSectionProps) => (
  <View style={styles.section}>
    <Typography semibold role="heading" marginBottom={gap.gap12}>
      Prohledejte hodnocení a diskuzi
    </Typography>
    <MemoSearchButton text={KEYWORD_PLACEHOLDER} onPress={onSearchInputPress} />
    {isReadable(reviewRestriction) && (
      <View onLayout={({ nativeEvent }) => setReviewsCoords(nativeEvent.layout.y)}>
        <MemoProductDetailReviews
          productId={product.id}
          name={product.name}
          thumbUrl={product.thumbUrl}
          ratingsCount={product.ratingsCount}
          averageRatingInPercent={product.averageRatingInPercent}
          currentUserReviewId={product.currentUserReviewId}
          reviewRestriction={reviewRestriction}
        />
      </View>
    )}
    {isReadable(discussionRestriction) && (
      <View onLayout={({ nativeEvent }) => setDiscussionCoords(nativeEvent.layout.y)}>
        <TopDiscussions
          discussions={discussions}
          productId={product.id}
          countOfDiscussionRows={product.numberOfComments}
          discussionRestriction={discussionRestriction}
          showAllTopics={showAllTopics}
          showComments={showComments}
        />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({ section: { padding: sizes.screenHorizontalPadding } })
