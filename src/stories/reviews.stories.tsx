import { View } from 'react-native'
import { Template } from '@/components/page/Template'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { MemoProductDetailReviews } from '@/screens/community/reviews/MemoProductDetailReviews'
import { ProductReview } from '@/screens/community/reviews/ProductReview'
import { RatingHistogram, RatingHistogramLine } from '@/screens/community/reviews/RatingHistogram'
import { WrittenReview } from '@/screens/community/reviews/ReviewDetailPage'
import { ReviewForm } from '@/screens/community/reviews/ReviewForm'
import { WrittenReviews } from '@/screens/community/reviews/ReviewsPage'
import { ReviewUpdateForm } from '@/screens/community/reviews/ReviewUpdatePage'
import { initialNewReviewValues } from '@/screens/community/reviews/reviewValues'
import { StarRating } from '@/screens/community/reviews/StarRating'
import { CatalogueCenterView, CatalogueScrollView, CatalogueView, stretched, Wide } from './frames'
import { fakeFullProduct, fakeReviews } from './records'
import type { StoryGroup } from './registry'

const [fakeReview, otherReview] = fakeReviews

const ShortReview = () => (
  <ProductReview
    review={{
      id: '1',
      alias: '',
      createdDate: 10,
      title: 'Dobrý nákup',
      content: 'Splnila, co jsem čekal.',
      pros: ['tichá', 'pěkně svítí'],
      cons: ['krátký kabel', 'chytá prach'],
      reviewResultInPercent: 100,
      reviewResultInStars: 5,
      product: fakeFullProduct,
    }}
  />
)

/** A form that stays busy once it is sent. */
const EditedReview = () => <ReviewUpdateForm value={fakeReview} onSubmit={() => new Promise(noop)} />

export const reviewStories: StoryGroup[] = [
  {
    title: 'ProductDetailReviews',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <MemoProductDetailReviews
            name={fakeFullProduct.name}
            productId={fakeFullProduct.id}
            thumbUrl={fakeFullProduct.thumbUrl}
            ratingsCount={fakeFullProduct.ratingsCount}
            currentUserReviewId={fakeFullProduct.currentUserReviewId}
            averageRatingInPercent={fakeFullProduct.averageRatingInPercent}
            reviewRestriction="ALLOW"
          />
        </Wide>
      ),
    },
  },
  {
    title: 'ProductReview',
    frame: CatalogueCenterView,
    stories: { default: ShortReview, 'hide last separator': ShortReview },
  },
  {
    title: 'RatingHistogram',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <View style={{ flex: 1, alignSelf: 'stretch' }}>
          <Template>
            <RatingHistogram
              data={{
                averageRatingInPercent: 100,
                histogram: { 1: 6, 2: 7, 3: 8, 4: 9, 5: 10 },
                ratingsCount: 10,
              }}
            />
          </Template>
        </View>
      ),
    },
  },
  {
    title: 'RatingHistogramLine',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          {[5, 4, 3, 2, 1].map((stars) => (
            <RatingHistogramLine key={stars} stars={stars} count={10} totalCount={10} />
          ))}
        </Wide>
      ),
    },
  },
  {
    title: 'StarRating',
    frame: CatalogueCenterView,
    stories: { default: () => <StarRating rating={2} update={noop} /> },
  },
  {
    title: 'ReviewForm',
    frame: CatalogueScrollView,
    style: stretched,
    stories: {
      'new review form': () => (
        <ReviewForm
          subject="story"
          start={{ empty: initialNewReviewValues }}
          onSubmit={async () => Popup.show('Form submitted')}
        />
      ),
    },
  },
  {
    title: 'ReviewDetail',
    frame: CatalogueScrollView,
    style: stretched,
    stories: { default: () => <WrittenReview value={fakeReview} /> },
  },
  {
    title: 'Reviews',
    frame: CatalogueScrollView,
    style: stretched,
    stories: {
      default: () => (
        <WrittenReviews
          data={[otherReview, fakeReview]}
          pager={{ itemsTotal: 2, page: 1, pageSize: 30, pagesTotal: 1 }}
          isValidating={false}
          setPage={noop}
          onLoadMore={noop}
        />
      ),
    },
  },
  {
    // One frame inside another: only the inner one names the story.
    title: 'ReviewUpdate',
    frame: CatalogueView,
    style: { paddingTop: 0, paddingHorizontal: 0 },
    isUnnamed: true,
    stories: {
      default: () => (
        <CatalogueScrollView
          title="ReviewUpdate"
          context={{ name: 'default' }}
          style={stretched}
          story={EditedReview}
        />
      ),
    },
  },
]
