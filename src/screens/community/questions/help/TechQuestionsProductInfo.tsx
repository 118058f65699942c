import { StyleSheet, View } from 'react-native'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { getPlural } from '@/shop/discussion/getPlural'
import { CommentsLine } from '@/shop/discussion/ProductDiscussionMapper'
import { getAvailabilityToken } from '@/shop/product/availability'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { MemoRatingStars } from '@/shop/product/RatingStars'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const CommentsDeclension = ({ commentLength }: { commentLength: number }) => (
  <Typography color={useColors()['text-secondary']}>{` ${commentLength} ${getPlural(commentLength)}`}</Typography>
)

type TechQuestionsProductInfoProps = {
  product: Partial<TechQuestionProductRecord>
  onRatingStarsPress: () => void
  onCommentCountPress: () => void
  onAvailabilityPress: () => void
}

/** The product that the question is about. */
export const TechQuestionsProductInfo = ({
  product,
  onRatingStarsPress,
  onCommentCountPress,
  onAvailabilityPress,
}: TechQuestionsProductInfoProps) => {
  const { name, thumbUrl, productCode, averageRatingInPercent, numberOfComments = 0 } = product
  const { availability, preferredStoreName, preferredStoreAvailability } = product
  const themeColors = useColors()
  const availabilityColor = themeColors[getAvailabilityToken(availability)]

  return (
    <View style={[styles.info, { borderColor: themeColors['background-secondary'] }]}>
      <ProductPicture uri={thumbUrl} width={110} height={90} />
      <View style={styles.opinions}>
        {!!averageRatingInPercent && (
          <MemoRatingStars
            totalPercent={averageRatingInPercent}
            infoText="PERCENT"
            onPress={onRatingStarsPress}
            containerStyle={styles.rating}
          />
        )}
        <CommentsLine rowsCount={numberOfComments} onPress={onCommentCountPress}>
          <CommentsDeclension commentLength={numberOfComments} />
        </CommentsLine>
      </View>
      <Typography header bold center role="heading">
        {name}
      </Typography>
      {!!productCode && (
        <Typography caption color={themeColors['text-techQuestions-productCode']}>
          Náš kód: {productCode}
        </Typography>
      )}
      {!!availability && (
        <Pressable role="link" onPress={onAvailabilityPress} style={styles.availability}>
          <Typography color={availabilityColor} style={styles.dotted}>
            {availability}
          </Typography>
          {!!preferredStoreName && !!preferredStoreAvailability && (
            <Typography center>
              Na výdejním místě {preferredStoreName}{' '}
              <Typography color={themeColors['text-availability-positive']}>{preferredStoreAvailability}</Typography>
            </Typography>
          )}
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  info: { alignItems: 'center', gap: gap.gap8, padding: sizes.screenHorizontalPadding, borderBottomWidth: 1 },
  opinions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: gap.gap24 },
  rating: { height: 44 },
  availability: { alignItems: 'center', justifyContent: 'center', gap: gap.gap4, minHeight: 44 },
  dotted: { textDecorationLine: 'underline', textDecorationStyle: 'dotted' },
})
