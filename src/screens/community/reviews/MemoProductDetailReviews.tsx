import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ReviewDiscussionRestriction } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { Spacer } from '@/components/layout/Spacer'
import { Typography } from '@/components/texts/Typography'
import { MemoRatingStars } from '@/shop/product/RatingStars'
import { gap } from '@/theme/tokens'
import { ProductReview } from './ProductReview'
import { PRODUCT_REVIEWS_SORT, useIsAddingReviewEnabled, useProductReviewsData } from './reviews'

const RatingSummary = ({ ratingsCount, totalPercent }: { ratingsCount?: number; totalPercent: number }) => (
  <View style={styles.summary}>
    <Typography bold marginRight={gap.gap8}>
      Hodnocení produktu
    </Typography>
    <MemoRatingStars count={ratingsCount} totalPercent={totalPercent} />
  </View>
)

type MemoProductDetailReviewsProps = {
  productId: string
  name: string
  thumbUrl?: string
  ratingsCount?: number
  averageRatingInPercent?: number
  /** The customer's own review of the product. */
  currentUserReviewId?: string | null
  reviewRestriction?: ReviewDiscussionRestriction
}

/** What others think of a product, in short. */
export const MemoProductDetailReviews = ({
  productId,
  name,
  thumbUrl,
  ratingsCount,
  averageRatingInPercent,
  currentUserReviewId,
  reviewRestriction,
}: MemoProductDetailReviewsProps) => {
  const navigation = useNavigation()
  const { data } = useProductReviewsData(productId, { page: 1, pageSize: 2 }, PRODUCT_REVIEWS_SORT[0])
  const isAddingEnabled = useIsAddingReviewEnabled(currentUserReviewId) && reviewRestriction === 'ALLOW'
  const [newest] = getRecords(data?.items)

  return (
    data && (
      <View>
        {!!averageRatingInPercent && (
          <Pressable
            role="button"
            disabled={!data.pager?.itemsTotal}
            onPress={() => navigation.navigate('RootProductReviews', { productId, reviewRestriction, name, thumbUrl })}
          >
            <RatingSummary ratingsCount={ratingsCount} totalPercent={averageRatingInPercent} />
          </Pressable>
        )}
        {newest && <ProductReview review={newest} />}
        {isAddingEnabled && (
          <>
            <Button
              status="OUTLINED"
              onPress={() =>
                navigation.navigate('RootProductDetailAddReview', { item: { name, id: productId, thumbUrl } })
              }
            >
              Přidat vlastní hodnocení
            </Button>
            <Spacer height={gap.gap12} />
          </>
        )}
      </View>
    )
  )
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
})
