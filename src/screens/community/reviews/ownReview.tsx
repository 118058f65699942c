import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ReviewRecord } from '@/api/records/review'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { MemoRatingStars } from '@/shop/product/RatingStars'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getOwnRecommendationTitle } from './getRecommendationTitle'

// What the pages of the customer's own reviews share.

/** Leads to the reviewed product. */
export const ReviewedProductName = ({ product }: Pick<ReviewRecord, 'product'>) => {
  const openProduct = useOpenProduct()
  return (
    <Pressable role="link" hitSlop={gap.gap8} onPress={() => openProduct(product)}>
      <Typography caption color={useColors()['text-secondary']} numberOfLines={1}>
        {product.name}
      </Typography>
    </Pressable>
  )
}

/** With `isShort`, only the stars. */
export const OwnRating = ({ percent, isShort = false }: { percent: number; isShort?: boolean }) => (
  <View style={styles.rating}>
    {!isShort && <Typography caption>{getOwnRecommendationTitle(percent)}</Typography>}
    <MemoRatingStars totalPercent={percent} infoText="PERCENT" />
  </View>
)

type ReviewProductSimpleInfoProps = { value: ReviewRecord; style?: StyleProp<ViewStyle> }

export const ReviewProductSimpleInfo = ({ value: { product, createdDate }, style }: ReviewProductSimpleInfoProps) => (
  <View style={[styles.product, { borderColor: useColors()['border-reviews-form'] }, style]}>
    <ProductPicture uri={product.thumbUrl} width={40} height={40} />
    <View style={styles.texts}>
      <ReviewedProductName product={product} />
      <Typography caption>{TimeUtils.getLocalDate(createdDate)}</Typography>
    </View>
  </View>
)

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: gap.gap8 },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    paddingVertical: gap.gap12,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: gap.gap4 },
})
