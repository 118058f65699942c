import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Typography } from '@/components/texts/Typography'
import { PlainPressable, PlainText, PlainView } from '@/platform/views/plain'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useTileStyles } from './tileStyles'

const STAR_COUNT = 5
const STAR_SIZE = 16
const STEP = STAR_SIZE + gap.gap2
const ROW_WIDTH = STAR_COUNT * STEP

const getStarCorners = (left: number) =>
  Array.from({ length: 10 }, (_, corner) => {
    const radius = corner % 2 === 0 ? 7.6 : 3.5
    const angle = (corner / 5) * Math.PI
    return `${(left + 8 + radius * Math.sin(angle)).toFixed(2)} ${(8.6 - radius * Math.cos(angle)).toFixed(2)}`
  })

/** One drawing for the whole row: a listing shows it by the hundred. */
const FIVE_STARS = Array.from({ length: STAR_COUNT }, (_, star) => `M${getStarCorners(star * STEP).join('L')}z`).join(
  '',
)

const StarRow = ({ color, scale }: { color: string; scale: number }) => (
  <Svg width={ROW_WIDTH * scale} height={STAR_SIZE * scale} viewBox={`0 0 ${ROW_WIDTH} ${STAR_SIZE}`}>
    <Path d={FIVE_STARS} fill={color} />
  </Svg>
)

/** The stars alone, of the size of a text unless scaled. */
export const FilledStars = ({ percent, scale = 1 }: { percent: number; scale?: number }) => (
  <PlainView>
    <StarRow color={useColors()['border-tertiary']} scale={scale} />
    <PlainView style={[styles.filled, { width: `${percent}%` }]}>
      <StarRow color={colors.orangeStar} scale={scale} />
    </PlainView>
  </PlainView>
)

const describeRating = (percent: number, count?: number | null) =>
  `Hodnocení ${percent} %${count ? `, počet hodnocení ${count}` : ''}`

type MemoRatingStarsProps = {
  totalPercent?: number | null
  /** How many customers have rated. */
  count?: number | null
  infoText?: 'COUNT' | 'PERCENT' | 'NONE'
  onPress?: () => void
  /** Keeps the place of the row without showing it. */
  renderWhiteSpaceIfEmpty?: boolean
  containerStyle?: StyleProp<ViewStyle>
  /** Shows empty stars where nobody has rated yet; elsewhere only their place is kept. */
  isInProductDetail?: boolean
}

/** The average rating, filled to the exact percent. */
export const MemoRatingStars = ({
  totalPercent,
  count,
  infoText = 'COUNT',
  onPress,
  renderWhiteSpaceIfEmpty = false,
  containerStyle,
  isInProductDetail = false,
}: MemoRatingStarsProps) => {
  const tileStyles = useTileStyles()

  if (!totalPercent && !renderWhiteSpaceIfEmpty) {
    return isInProductDetail ? <FilledStars percent={0} /> : <PlainView style={[styles.row, containerStyle]} />
  }
  const text = { COUNT: count && `(${count})`, PERCENT: totalPercent && `${totalPercent}%`, NONE: null }[infoText]
  const label = totalPercent ? describeRating(totalPercent, count) : undefined
  const style = [styles.row, renderWhiteSpaceIfEmpty && styles.invisible, containerStyle]
  const content = (
    <>
      <FilledStars percent={totalPercent ?? 0} />
      {!!text && (
        <PlainText style={infoText === 'COUNT' ? tileStyles.ratingCount : tileStyles.ratingPercent}>{text}</PlainText>
      )}
    </>
  )
  return onPress ? (
    <PlainPressable role="button" aria-label={label} onPress={onPress} style={style}>
      {content}
    </PlainPressable>
  ) : (
    <PlainView role={label ? 'img' : undefined} aria-label={label} style={style}>
      {content}
    </PlainView>
  )
}

type RatingStarsProps = {
  totalPercent?: number | null
  totalRatings?: number | null
  showPercent?: boolean
  acessibilityLabel?: string
}

/** The average rating in whole and half stars. */
export const RatingStars = ({ totalPercent, totalRatings, showPercent, acessibilityLabel }: RatingStarsProps) => {
  if (!totalPercent) {
    return <PlainView />
  }
  const filledHalves = Math.floor(totalPercent / 20) * 2 + (totalPercent % 20 > 0 ? 1 : 0)
  return (
    <View role="img" aria-label={acessibilityLabel ?? describeRating(totalPercent, totalRatings)} style={styles.row}>
      <FilledStars percent={filledHalves * 10} />
      {showPercent && (
        <Typography bold marginLeft={gap.gap8} color={colors.orange}>
          {totalPercent} %
        </Typography>
      )}
      {!!totalRatings && (
        <Typography size={12} marginLeft={gap.gap8} color={colors.gray}>
          ({totalRatings})
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: 20, flexDirection: 'row', alignItems: 'center' },
  invisible: { opacity: 0 },
  filled: { ...StyleSheet.absoluteFill, right: undefined, overflow: 'hidden' },
})
