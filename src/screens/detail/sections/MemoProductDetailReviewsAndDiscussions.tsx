import { useNavigation } from '@react-navigation/native'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { isArray } from '@/core/lists'
import { useDiscussionData } from '@/shop/discussion/discussions'
import { getPlural } from '@/shop/discussion/getPlural'
import { MemoRatingStars } from '@/shop/product/RatingStars'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'
import { ProductDetailSection } from './parts/ProductDetailSection'

type BoxProps = PropsWithChildren<{ link?: string | false; isEnabled: boolean; onPress: () => void; testID?: string }>

const Box = ({ link, isEnabled, onPress, testID, children }: BoxProps) => {
  const themeColors = useColors()

  return (
    <Pressable
      role="button"
      disabled={!isEnabled}
      onPress={onPress}
      style={[
        styles.box,
        {
          borderColor: themeColors['border-reviewsAndDiscussions'],
          backgroundColor: themeColors['background-checkbox-radio'],
        },
      ]}
      testID={testID}
    >
      {children}
      {!!link && (
        <Typography link semibold caption>
          {link}
        </Typography>
      )}
    </Pressable>
  )
}

const ReviewsBox = ({ detail: { product } }: SectionProps) => {
  const { id, name, thumbUrl, ratingsCount, averageRatingInPercent, reviewRestriction } = product
  const navigation = useNavigation()
  const isLoggedIn = useIsLoggedIn()
  const open = () => navigation.navigate('RootProductReviews', { productId: id, name, thumbUrl, reviewRestriction })

  return (
    <Box
      link={ratingsCount ? `Hodnoceno ${ratingsCount}×` : isLoggedIn && 'Přidat'}
      isEnabled={!!ratingsCount || reviewRestriction !== 'READONLY'}
      onPress={open}
      testID="testIDProductDetailRating"
    >
      <Typography bold center size={ratingsCount ? sizes.h2 : sizes.font}>
        {ratingsCount ? `${averageRatingInPercent} %` : 'Žádné hodnocení'}
      </Typography>
      <MemoRatingStars totalPercent={averageRatingInPercent} isInProductDetail />
    </Box>
  )
}

type DiscussionsInProductDetailProps = { resultCommentsCount: number; isEnabled: boolean; showAllTopics: () => void }

const DiscussionsInProductDetail = ({
  resultCommentsCount: count,
  isEnabled,
  showAllTopics,
}: DiscussionsInProductDetailProps) => (
  <Box link={count ? 'Zobrazit' : 'Zeptat se'} isEnabled={isEnabled} onPress={showAllTopics}>
    {!!count && (
      <Typography h2 bold>
        {count}
      </Typography>
    )}
    <Typography bold center size={count ? sizes.caption : sizes.font}>
      {getPlural(count)}
    </Typography>
  </Box>
)

/** Reads the first threads already, so that the page that a press opens has them at once. */
const MemoTopDiscussionsContainer = ({ detail: { product } }: SectionProps) => {
  const { id, name, thumbUrl, normalPrice, sellingState, discussionRestriction } = product
  const count = product.countOfDiscussionRows ?? 0
  const openAbove = useOpenAbove()
  const [firstPage] = useDiscussionData(id).data ?? []

  return (
    isArray(firstPage?.items) && (
      <DiscussionsInProductDetail
        resultCommentsCount={count}
        isEnabled={count > 0 || discussionRestriction !== 'READONLY'}
        showAllTopics={() =>
          openAbove('RootDiscussions', {
            id,
            name,
            thumbUrl,
            price: normalPrice,
            sellingState,
            discussionRestriction,
          })
        }
      />
    )
  )
}

/** How many customers have rated and discussed the product. */
export const MemoProductDetailReviewsAndDiscussions = ({ detail }: SectionProps) => {
  const { reviewRestriction, discussionRestriction } = detail.product

  return (
    <ProductDetailSection title="Hodnocení a komentáře">
      <View style={styles.row}>
        {reviewRestriction !== 'DENY' && <ReviewsBox detail={detail} />}
        {discussionRestriction !== 'DENY' && <MemoTopDiscussionsContainer detail={detail} />}
      </View>
    </ProductDetailSection>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: gap.gap8 },
  // Half of the row, also when it stands alone.
  box: {
    flex: 1,
    maxWidth: '49%',
    height: 140,
    borderWidth: 1,
    borderRadius: border.radiusLarge,
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.gap8,
  },
})
