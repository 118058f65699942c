import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ReviewRecord } from '@/api/records/review'
import { Pressable } from '@/components/buttons/Pressable'
import { IconMinusCircle, IconPlusCircle } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { TimeUtils } from '@/core/TimeUtils'
import { MemoRatingStars } from '@/shop/product/RatingStars'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getRecommendationTitle } from './getRecommendationTitle'

/** An advantage or a disadvantage. Only what speaks for a product can be copied. */
export const ProCon = ({ text, pro }: { text: string; pro: boolean }) => {
  const themeColors = useColors()
  const color = themeColors[pro ? 'text-quaternary' : 'text-tertiary']
  const Icon = pro ? IconPlusCircle : IconMinusCircle

  return (
    <Pressable {...(pro && { role: 'button' })} disabled={!pro} onPress={() => copyText(text)} style={styles.proCon}>
      <Icon size={16} color={color} />
      <Typography color={color} style={styles.proConText}>
        {text}
      </Typography>
    </Pressable>
  )
}

type EffectLinesProps = Partial<Pick<ReviewRecord, 'pros' | 'cons'>>

/** All that speaks for a product, then all that speaks against it. */
export const EffectLines = ({ pros, cons }: EffectLinesProps) =>
  [
    ...getRecords(pros).map((text) => ({ text, pro: true })),
    ...getRecords(cons).map((text) => ({ text, pro: false })),
  ].map((line, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a customer may write the same twice, and the lines never move
    <ProCon key={place} {...line} />
  ))

type ReviewContentProps = EffectLinesProps & { percent: number; productName?: string; content?: string }

/** What a review says. */
export const ReviewContent = ({ percent, productName, content, ...effects }: ReviewContentProps) => (
  <>
    <View style={styles.rating}>
      <Typography marginRight={gap.gap8}>{getRecommendationTitle(percent)}</Typography>
      <MemoRatingStars totalPercent={percent} infoText="PERCENT" />
    </View>
    <Typography selectable>{productName}</Typography>
    <EffectLines {...effects} />
    {!!content && <Typography marginTop={gap.gap4}>{content}</Typography>}
  </>
)

/** One review. In a list, a line parts it from the one above. */
export const ProductReview = ({ review, index }: { review: ReviewRecord; index?: number }) => {
  const themeColors = useColors()

  return (
    <View
      style={[styles.review, !!index && { borderTopWidth: 1, borderColor: themeColors['background-secondary'] }]}
      testID="testIDproductReviewTile"
    >
      <Typography caption>{TimeUtils.getLocalDate(review.createdDate)}</Typography>
      <Typography>
        <Typography semibold>{review.alias}</Typography>
        <Typography link> - Ověřený nákup </Typography>
      </Typography>
      <ReviewContent {...review} percent={review.reviewResultInPercent} productName={review.product?.name} />
    </View>
  )
}

const styles = StyleSheet.create({
  review: { paddingVertical: gap.gap16, gap: gap.gap4 },
  rating: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  proCon: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  proConText: { flex: 1, marginLeft: gap.gap8 },
})
