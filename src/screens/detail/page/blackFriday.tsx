import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconClock } from '@/components/icons/icons'
import { GradientBackground } from '@/components/page/GradientBackground'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { CountdownAvailability, useCountdown, useCountdownAvailability } from '@/shop/offers/countdown'
import { useReturnToProduct } from '@/shop/product/useOpenProduct'
import { border, colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from './section'

export const MemoProductDetailBFCountdownActiveContent = ({ text }: { text: string }) => {
  const isBlackFriday = useIsBlackFridayActive()
  const table = useColors()

  return (
    <View style={[styles.countdown, isBlackFriday ? styles.banner : { borderColor: table['countdown-border'] }]}>
      <IconClock size={20} color={isBlackFriday ? colors.white : table['search-text']} />
      <Typography
        bold
        h3={!isBlackFriday}
        color={isBlackFriday ? colors.white : undefined}
        marginLeft={isBlackFriday ? gap.gap16 : gap.gap8}
      >
        {text}
      </Typography>
    </View>
  )
}

/** How long until a time-limited offer starts or ends. */
export const MemoProductDetailBFCountdown = ({ detail: { product } }: SectionProps) => {
  const { text } = useCountdown(product.saleableTo, product.saleableFrom, product.timeLimitedOffer)
  return text ? <MemoProductDetailBFCountdownActiveContent text={text} /> : null
}

/** Leads from an offer that is over to the same product at its standard price. */
export const MemoProductDetailBFSoldOut = ({ detail: { product } }: SectionProps) => {
  const { saleableTo, saleableFrom, timeLimitedOffer, sellingState, linkedProductId } = product
  const returnToProduct = useReturnToProduct()
  const isBlackFriday = useIsBlackFridayActive()
  const table = useColors()
  const state = useCountdownAvailability(saleableTo, saleableFrom, timeLimitedOffer)
  const isSoldOut = state === CountdownAvailability.IS_ACTIVE && sellingState === 'SOLD_OUT'

  if (!linkedProductId || !(isSoldOut || state === CountdownAvailability.WAS_ACTIVE)) {
    return null
  }
  const content = (
    <View style={styles.soldOut}>
      <Typography center color={isBlackFriday ? colors.white : undefined} marginBottom={gap.gap16}>
        Tento produkt za zvýhodněnou cenu je již vyprodaný. Stále ho však můžete koupit za standardní cenu
      </Typography>
      <Button onPress={() => returnToProduct({ id: linkedProductId })}>Zobrazit za standardní cenu</Button>
    </View>
  )

  return isBlackFriday ? (
    <GradientBackground startingColor={colors.bfGradiant1} endingColor={colors.bfGradient2} style={styles.gradient}>
      {content}
    </GradientBackground>
  ) : (
    <View
      style={[styles.box, { backgroundColor: table['background-fullPrice'], borderColor: table['border-fullPrice'] }]}
    >
      {content}
    </View>
  )
}

const styles = StyleSheet.create({
  countdown: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 3,
    paddingVertical: gap.gap12,
    paddingHorizontal: gap.gap12,
    marginBottom: gap.gap12,
  },
  banner: { borderWidth: 0, borderRadius: 0, paddingHorizontal: gap.gap24, backgroundColor: colors.black },
  soldOut: { paddingVertical: gap.gap16, paddingHorizontal: gap.gap24 },
  gradient: { borderRadius: border.radiusMedium, overflow: 'hidden', marginTop: gap.gap12 },
  box: { borderWidth: 1, borderRadius: border.radiusLarge, marginTop: gap.gap12 },
})
