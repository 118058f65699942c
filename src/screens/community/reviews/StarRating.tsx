import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { FilledStars } from '@/shop/product/RatingStars'
import { gap } from '@/theme/tokens'

const RATINGS = [0.5, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5]

type StarRatingProps = { rating: number; update: (rating: number) => void }

/** Chooses a rating by half stars. */
export const StarRating = ({ rating, update }: StarRatingProps) => (
  <View style={styles.rating}>
    <Typography>Vaše hodnocení</Typography>
    <Typography size={30}>{rating * 20}%</Typography>
    <View role="radiogroup" aria-label="Vaše hodnocení">
      <FilledStars percent={rating * 20} scale={2.5} />
      <View style={styles.halves}>
        {RATINGS.map((value) => {
          const choose = () => update(value)
          return (
            <Pressable
              key={value}
              role="radio"
              aria-checked={value === rating}
              aria-label={`${value} z 5`.replace('.', ',')}
              {...choiceKeys(choose)}
              onPress={choose}
              style={styles.half}
            />
          )
        })}
      </View>
    </View>
  </View>
)

const styles = StyleSheet.create({
  rating: { alignItems: 'center', gap: gap.gap8, paddingVertical: gap.gap16 },
  // Reaches a little above and below the stars, which are lower than a finger is wide.
  halves: { ...StyleSheet.absoluteFill, top: -gap.gap4, bottom: -gap.gap4, flexDirection: 'row' },
  half: { flex: 1 },
})
