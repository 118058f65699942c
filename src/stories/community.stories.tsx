import { StyleSheet, View } from 'react-native'
import type { DiscussionThreadRecord } from '@/api/records/discussion'
import type { ProductListItem } from '@/api/records/product'
import type { ReviewRecord } from '@/api/records/review'
import { noop } from '@/core/presence'
import { MemoProductDetailReviews } from '@/screens/community/reviews/MemoProductDetailReviews'
import { ProductReview } from '@/screens/community/reviews/ProductReview'
import { RatingHistogram } from '@/screens/community/reviews/RatingHistogram'
import { ProductDetailDiscussion } from '@/screens/detail/sections/parts/ProductDetailDiscussion'
import { TopDiscussions } from '@/shop/discussion/TopDiscussions'
import { createSampleShop } from '../../fixtures/createSampleShop'
import type { Stories } from './registry'

const NOW = Date.now()
const products = createSampleShop({ now: NOW, pictureHost: '' }).products.map(({ item }) => item)
const product = products.find(({ reviewsCount }) => reviewsCount) as ProductListItem

const THREAD: DiscussionThreadRecord = {
  id: '1',
  title: 'Dá se k tomu připojit i starší monitor, který má jen analogový vstup?',
  content: 'Prosím o radu, jakou redukci k tomu dokoupit. Zkoušel jsem dvě a ani s jednou monitor nic neukázal.',
  alias: 'Tonda_K',
  createdDate: NOW,
  rowsCount: 3,
  answerRequested: true,
  authorEmployee: false,
  authorPlim: false,
  product,
}
const THREADS = [
  THREAD,
  { ...THREAD, id: '2', title: 'Délka záruky', alias: 'Ryxshop Brno', authorEmployee: true, rowsCount: 0 },
  { ...THREAD, id: '3', title: 'Recenze', alias: 'pixelkarel', authorPlim: true, rowsCount: 12 },
]

const REVIEWS: Pick<ReviewRecord, 'reviewResultInPercent' | 'pros' | 'cons' | 'content'>[] = [
  {
    reviewResultInPercent: 90,
    pros: ['tichý provoz', 'rychlé dodání a velmi pečlivé zabalení, které přežilo i pád ze schodů'],
    cons: ['krátký kabel'],
    content: 'Používám denně a zatím bez jediné výhrady.',
  },
  { reviewResultInPercent: 30, pros: [], cons: ['hlučnost'], content: '' },
]

export const stories: Stories = {
  ProductDetailDiscussion: () => (
    <View style={styles.grid}>
      {[0, 1, 2, 3, 4, 5, 6, 7].map((count) => (
        <View key={count} style={styles.cell}>
          <ProductDetailDiscussion count={count} onPress={noop} />
        </View>
      ))}
    </View>
  ),
  'discussion of a product': () => (
    <TopDiscussions
      discussions={THREADS}
      productId={product.id}
      countOfDiscussionRows={5}
      discussionRestriction="ALLOW"
      showAllTopics={noop}
      showComments={noop}
    />
  ),
  'discussion of an article': () => (
    <TopDiscussions
      discussions={THREADS}
      productId=""
      countOfDiscussionRows={3}
      isInPlimMag
      showAllTopics={noop}
      showComments={noop}
    />
  ),
  'reviews of a product': () => (
    <MemoProductDetailReviews {...product} productId={product.id} reviewRestriction="ALLOW" />
  ),
  reviews: () => (
    <>
      <RatingHistogram
        data={{ averageRatingInPercent: 85, ratingsCount: 12, histogram: { 5: 8, 4: 2, 3: 1, 2: 0, 1: 1 } }}
      />
      {REVIEWS.map((review, index) => (
        <ProductReview
          key={review.content}
          index={index}
          review={{ ...review, alias: 'lenkaM', createdDate: NOW, product } as ReviewRecord}
        />
      ))}
    </>
  ),
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', padding: 4 },
})
