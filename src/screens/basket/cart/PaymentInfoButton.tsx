import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button, getVariant } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useLiveText } from '@/platform/dialogs/announce'
import { AddedPoints } from '@/shop/cart/item/AddedPoints'
import { getPriceAdvanced } from '@/shop/product/price'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type PaymentInfoButtonProps = {
  isLoading: boolean
  isTimedOut: boolean
  pricePoints?: number
  isAllSaleable: boolean
  onActionButtonPress: () => void
  priceIncludingDiscount?: number
  timeLimitedOfferInvalid: boolean
}

/** What the basket costs, and the way to pay for it. */
export const PaymentInfoButton = ({
  isLoading,
  isTimedOut,
  pricePoints,
  isAllSaleable,
  onActionButtonPress,
  priceIncludingDiscount,
  timeLimitedOfferInvalid,
}: PaymentInfoButtonProps) => {
  const themeColors = useColors()
  const isBlackFriday = useIsBlackFridayActive()
  const price = getPriceAdvanced({ price: priceIncludingDiscount, zeroResult: 'NUMBER' })
  const isDisabled = isLoading || !isAllSaleable || isTimedOut || timeLimitedOfferInvalid

  return (
    <View
      style={[
        styles.bar,
        { borderColor: themeColors['border-tertiary'] },
        isBlackFriday && { backgroundColor: colors.black },
      ]}
    >
      <View style={styles.total} {...useLiveText(isLoading ? '' : `Celkem ${price}`)} testID="testIDBasketTotal">
        <Typography caption color={isBlackFriday ? colors.white : undefined}>
          Celkem
        </Typography>
        {isLoading ? (
          <ActivityIndicator size="small" color={colors.red} style={styles.spinner} />
        ) : (
          <Typography h2 bold red>
            {price}
            {!!pricePoints && <AddedPoints subtitle bold points={pricePoints} />}
          </Typography>
        )}
      </View>
      <Button variant={getVariant(false, isDisabled)} onPress={onActionButtonPress} style={styles.button}>
        Pokračovat
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    paddingVertical: gap.gap8,
    paddingHorizontal: sizes.screenHorizontalPadding,
  },
  total: { flex: 1, marginRight: gap.gap12 },
  // As high as the total, so that nothing moves.
  spinner: { alignSelf: 'flex-start', height: 27 },
  button: { minWidth: 140 },
})
