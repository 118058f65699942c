import { StyleSheet, View } from 'react-native'
import type { ProductReviewsRecord } from '@/api/records/review'
import { Typography } from '@/components/texts/Typography'
import { RatingStars } from '@/shop/product/RatingStars'
import { border, colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type RatingHistogramLineProps = { stars: number; count: number; totalCount: number }

/** The bar shows the share of all ratings. */
export const RatingHistogramLine = ({ stars, count, totalCount }: RatingHistogramLineProps) => (
  <View style={styles.line}>
    <RatingStars totalPercent={stars * 20} />
    <View style={[styles.track, { backgroundColor: useColors()['background-tag'] }]}>
      <View style={[styles.fill, { width: `${totalCount > 0 ? (count / totalCount) * 100 : 0}%` }]} />
    </View>
    <Typography caption right style={styles.count}>
      {count}×
    </Typography>
  </View>
)

type RatingHistogramProps = {
  data: Pick<ProductReviewsRecord, 'averageRatingInPercent' | 'histogram' | 'ratingsCount'>
}

export const RatingHistogram = ({
  data: { averageRatingInPercent, histogram, ratingsCount },
}: RatingHistogramProps) => {
  const themeColors = useColors()

  return (
    <View
      style={[
        styles.histogram,
        { borderColor: themeColors['background-secondary'], backgroundColor: themeColors['background-primary'] },
      ]}
    >
      <Typography bold center size={36} marginBottom={gap.gap8}>
        {averageRatingInPercent} %
      </Typography>
      {([5, 4, 3, 2, 1] as const).map((stars) => (
        <RatingHistogramLine key={stars} stars={stars} count={histogram?.[stars] ?? 0} totalCount={ratingsCount} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  histogram: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap16, borderBottomWidth: 1 },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28 },
  track: {
    flex: 1,
    height: 8,
    marginLeft: gap.gap8,
    borderRadius: border.radiusLarge,
    overflow: 'hidden',
  },
  fill: { height: '100%', borderRadius: border.radiusLarge, backgroundColor: colors.blue },
  count: { width: 35 },
})
