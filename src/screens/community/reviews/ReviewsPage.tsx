import { useNavigation } from '@react-navigation/native'
import { CACHED_API } from '@/api/CACHED_API'
import type { ReviewRecord } from '@/api/records/review'
import { useIsSmallDevice } from '@/components/lists/Pager'
import { useRecordList } from '@/components/lists/useRecordList'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { toWrittenRecords, WrittenList, type WrittenRecords, WrittenTile } from '../written'
import { OwnRating, ReviewedProductName } from './ownReview'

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
export const ReviewsPage = (reviews: WrittenRecords<ReviewRecord>) => (
  <WrittenList
    {...reviews}
    emptyTitle="Nemáte žádné recenze"
    renderTile={(review) => <UserReview value={review} />}
    testID="testIDReviews"
  />
)

export const ReviewsPageContainer = () => (
  <ReviewsPage {...toWrittenRecords(useRecordList(CACHED_API.REVIEWS, { pageSize: 30 }, useIsLoggedIn()))} />
)
