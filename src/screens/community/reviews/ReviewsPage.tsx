import { useNavigation } from '@react-navigation/native'
import type { ReviewRecord } from '@/api/records/review'
import { useIsSmallDevice } from '@/components/lists/Pager'
import { toWrittenRecords, WrittenList, type WrittenRecords, WrittenTile } from '../written'
import { OwnRating, ReviewedProductName } from './ownReview'
import { useUserReviewsData } from './reviews'

const UserReview = ({ value: { id, product, reviewResultInPercent } }: { value: ReviewRecord }) => {
  const navigation = useNavigation()
  return (
    <WrittenTile
      pictureUrl={product.thumbUrl}
      linkText="Zobrazit detail"
      onPress={() => navigation.navigate('ReviewDetail', { reviewId: id })}
    >
      <ReviewedProductName product={product} />
      <OwnRating percent={reviewResultInPercent} isShort={useIsSmallDevice()} />
    </WrittenTile>
  )
}

/** The reviews that the customer has written. */
export const WrittenReviews = (reviews: WrittenRecords<ReviewRecord>) => (
  <WrittenList
    {...reviews}
    emptyTitle="Nemáte žádné recenze"
    renderTile={(review) => <UserReview value={review} />}
    testID="testIDReviews"
  />
)

export const ReviewsPage = () => <WrittenReviews {...toWrittenRecords(useUserReviewsData())} />
