import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { DEFAULT_PAGEABLE } from '@/api/paging'
import { Button } from '@/components/buttons/Button'
import { BlueBox } from '@/components/notices/boxes'
import { PartFailure } from '@/components/notices/PartFailure'
import { PageContainer } from '@/components/page/PageContainer'
import { isFullFilledString } from '@/core/texts'
import { useLaggyData } from '@/data/reading/useLaggyApiInScreen'
import { useUserData } from '@/data/userData'
import { useWebConfigData } from '@/data/webConfig'
import type { ScreenProps } from '@/navigation/routes'
import { useProductsData } from '@/shop/product/productData'
import { SortBadge } from '@/shop/search/SortBadge'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { NothingWritten } from '../NothingWritten'
import { EmptyReviews } from '../pictures'
import { ProductReview } from './ProductReview'
import { RatingHistogram } from './RatingHistogram'
import { PRODUCT_REVIEWS_SORT, useProductReviewsData } from './reviews'

const NoReviews = ({ onAdd }: { onAdd?: () => void }) => (
  <NothingWritten
    icon={EmptyReviews}
    text="K tomuto produktu není dosud žádná recenze."
    buttonText="Přidejte první!"
    onWrite={onAdd}
  />
)

type ProductReviewsPageProps = ScreenProps<'RootProductReviews'>

const Reviews = ({ navigation, route }: ProductReviewsPageProps) => {
  const { productId, reviewRestriction, name, thumbUrl } = route.params
  const [sorts, setSorts] = useState(PRODUCT_REVIEWS_SORT)
  const read = useProductReviewsData(productId, DEFAULT_PAGEABLE, sorts[0])
  const { data, isLagging } = useLaggyData(read)
  const isLoggedIn = useIsLoggedIn()
  const userAlias = useUserData().data?.alias
  const infoText = useWebConfigData().data?.['webConfigurationBean.reviewInfoText']
  const themeColors = useColors()
  const reviews = getRecords(data?.items)
  const ownReviewId = useProductsData(productId).data?.product.currentUserReviewId
  // The product's record may be older than the review.
  const hasOwnReview = !!ownReviewId || (!!userAlias && reviews.some(({ alias }) => alias === userAlias))

  const add = () => {
    const params = { item: { name, id: productId, thumbUrl } }
    if (isLoggedIn) {
      navigation.navigate('RootProductDetailAddReview', params)
    } else {
      navigation.navigate('RootSignIn', { finalAddress: 'RootProductDetailAddReview', params })
    }
  }

  if (data && !data.ratingsCount) {
    return <NoReviews onAdd={reviewRestriction === 'ALLOW' ? add : undefined} />
  }
  return (
    <PageContainer swr={{ ...read, data }} fullscreen scrollable={false}>
      {data && (
        <>
          <ScrollView style={styles.page} testID="testIDProductReviews">
            <RatingHistogram data={data} />
            <View style={styles.sorts}>
              <SortBadge sorts={sorts} setSorts={setSorts} withHorizontalPadding />
            </View>
            {!read.data && !isLagging && (
              <PartFailure text="Recenze se v tomto pořadí nepodařilo načíst." onRetry={() => void read.mutate()} />
            )}
            <View style={[styles.reviews, isLagging && styles.outdated]} aria-busy={isLagging}>
              {reviews.map((review, index) => (
                <ProductReview key={review.id} review={review} index={index} />
              ))}
              {isFullFilledString(infoText) && <BlueBox text={infoText} />}
            </View>
          </ScrollView>
          {reviewRestriction !== 'READONLY' && !hasOwnReview && (
            <View
              style={[
                styles.bar,
                {
                  borderColor: themeColors['background-secondary'],
                  backgroundColor: themeColors['background-primary'],
                },
              ]}
            >
              <Button status="OUTLINED" onPress={add} testID="testIDAddReviewButton">
                Přidat hodnocení
              </Button>
            </View>
          )}
        </>
      )}
    </PageContainer>
  )
}

/** What customers say of a product. */
export const ProductReviewsPage = (props: ProductReviewsPageProps) => {
  const { productId, reviewRestriction } = props.route.params
  if (!productId) {
    throw new Error('Cannot display reviews for product without id')
  }
  return reviewRestriction === 'DENY' ? <NoReviews /> : <Reviews {...props} />
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sorts: { marginTop: 22 },
  reviews: { paddingHorizontal: sizes.screenHorizontalPadding },
  outdated: { opacity: 0.5 },
  bar: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12, borderTopWidth: 1 },
})
