import { CACHED_API } from '@/api/CACHED_API'
import type { ReviewRecord } from '@/api/records/review'
import { useIsSmallDevice } from '@/components/lists/Pager'
import { useRecordList } from '@/components/lists/useRecordList'
import type { ScreenProps } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { WrittenList, WrittenTile } from '../written'
import { OwnRating, ReviewedProductName } from './ownReview'

const UserReview = ({ value, onPress }: { value: ReviewRecord; onPress: () => void }) => (
  <WrittenTile pictureUrl={value.product.thumbUrl} linkText="Zobrazit detail" onPress={onPress}>
    <ReviewedProductName product={value.product} />
    <OwnRating percent={value.reviewResultInPercent} isShort={useIsSmallDevice()} />
  </WrittenTile>
)

/** The reviews that the customer has written. */
export const ReviewsPage = ({ navigation }: ScreenProps<'Reviews'>) => (
  <WrittenList
    list={useRecordList(CACHED_API.REVIEWS, { pageSize: 30 }, useIsLoggedIn())}
    emptyTitle="Nemáte žádné recenze"
    renderTile={(review) => (
      <UserReview value={review} onPress={() => navigation.navigate('ReviewDetail', { reviewId: review.id })} />
    )}
    testID="testIDReviews"
  />
)
