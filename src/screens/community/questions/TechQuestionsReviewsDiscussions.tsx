import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { TechQuestionDiscussionHit, TechQuestionReviewHit } from '@/api/records/technicalQuestion'
import { Pressable } from '@/components/buttons/Pressable'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { HR } from '@/components/layout/HR'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import type { ScreenProps } from '@/navigation/routes'
import { AuthorLine } from '@/shop/discussion/author'
import { CommentsLine } from '@/shop/discussion/ProductDiscussionMapper'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ReviewContent } from '../reviews/ProductReview'
import { Hits } from './Hits'
import {
  KEYWORD_PLACEHOLDER,
  type LastAnswer,
  useSearchDiscussionsTechQuestionsData,
  useSearchReviewsTechQuestionsData,
} from './techQuestions'

type DiscussionHitProps = { discussion: TechQuestionDiscussionHit; onPress: () => void }

const TechQuestionsDiscussionsSearch = ({ discussion, onPress }: DiscussionHitProps) => {
  const { title, author, created, content, reactionsCount } = discussion
  return (
    <View style={styles.hit}>
      <Pressable role="button" hitSlop={gap.gap8} onPress={onPress}>
        <Typography medium color={useColors()['text-secondary']}>
          {title}
        </Typography>
      </Pressable>
      <AuthorLine alias={author?.alias} createdDate={created} />
      <Typography>{content}</Typography>
      <CommentsLine rowsCount={reactionsCount} onPress={onPress} />
    </View>
  )
}

type ReviewHitProps = { review: TechQuestionReviewHit; productName: string }

const TechQuestionsReviewsSearch = ({ review, productName }: ReviewHitProps) => (
  <View style={styles.hit}>
    <Typography>
      <Typography semibold>{review.author?.alias}</Typography>
      {` dne ${TimeUtils.getLocalDate(review.created, TimeUtils.format.fullDateFormat)}`}
    </Typography>
    <ReviewContent {...review} percent={review.rating?.percent} productName={productName} />
  </View>
)

type TechQuestionsDiscussionsReviewsProps = {
  discussions: LastAnswer<{ items?: TechQuestionDiscussionHit[] }>
  reviews: LastAnswer<{ items?: TechQuestionReviewHit[] }>
  searchText: string
  onSearchChange: (text: string) => void
  productName: string
  showComments: (threadId: string) => void
}

/** Searches all that was written of a product for a word. */
export const TechQuestionsDiscussionsReviews = ({
  discussions,
  reviews,
  searchText,
  onSearchChange,
  productName,
  showComments,
}: TechQuestionsDiscussionsReviewsProps) => {
  const hasAnything = [discussions, reviews].some(({ found, hasFailed }) => found || hasFailed)

  return (
    <ViewWithBackground>
      <View style={styles.field}>
        <DebouncedSearchInput placeholder={KEYWORD_PLACEHOLDER} onSearchChange={onSearchChange} withMargin={false} />
      </View>
      {searchText !== '' && !hasAnything && <LoadingLayout hasDelay={false} />}
      {searchText !== '' && hasAnything && (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.hits}>
          <Hits
            search={discussions}
            place="diskuzi"
            renderHit={(hit) => (
              <TechQuestionsDiscussionsSearch discussion={hit} onPress={() => showComments(hit.id)} />
            )}
          />
          <HR maxStretch />
          <Hits
            search={reviews}
            place="hodnocení"
            renderHit={(hit) => <TechQuestionsReviewsSearch review={hit} productName={productName} />}
          />
        </ScrollView>
      )}
    </ViewWithBackground>
  )
}

export const TechQuestionsReviewsDiscussions = ({ route }: ScreenProps<'TechQuestionsReviewsDiscussions'>) => {
  const { productId, productName, thumbUrl, price, discussionRestriction } = route.params
  const [searchText, setSearchText] = useState('')
  const openAbove = useOpenAbove()

  const showThread = (threadId: string) => {
    const product = { id: productId, name: productName, thumbUrl, price, discussionRestriction }
    openAbove('RootDiscussionsThread', { product, threadId })
  }

  return (
    <TechQuestionsDiscussionsReviews
      discussions={useSearchDiscussionsTechQuestionsData(searchText, productId)}
      reviews={useSearchReviewsTechQuestionsData(searchText, productId)}
      searchText={searchText}
      onSearchChange={setSearchText}
      productName={productName}
      showComments={showThread}
    />
  )
}

const styles = StyleSheet.create({
  field: { padding: sizes.screenHorizontalPadding, paddingBottom: 0 },
  hits: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: gap.gap40 },
  hit: { paddingVertical: gap.gap12, gap: gap.gap4 },
})
