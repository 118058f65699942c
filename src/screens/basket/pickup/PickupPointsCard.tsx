import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { Button, getVariant } from '@/components/buttons/Button'
import { isDefined } from '@/core/presence'
import { capitalize } from '@/core/texts'
import { PlainPressable, PlainText, PlainView } from '@/platform/views/plain'
import { getPriceAdvanced } from '@/shop/product/price'
import { border, colors, fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getPickupPointIcon } from './networkIcons'

export const pickupPointStyles = StyleSheet.create({
  frame: {
    width: '100%',
    padding: gap.gap12,
    marginVertical: 6,
    borderWidth: 1,
    borderRadius: border.radiusMedium,
  },
})

type PickupPointsCardProps = Pick<
  PickupPoint,
  'id' | 'title' | 'address' | 'distance' | 'favorite' | 'unavailable' | 'temporarilyClosed'
> & {
  /** The network's code. */
  kind: string
  priceInclVat?: number
  positiveAmount?: boolean
  priceCurrencySymbol?: string
  /** When the goods can be there; left out while the basket is empty. */
  availability?: string
  /** Leaves out the price and the availability. */
  onlyBasicsOnDetail?: boolean
  onPress?: (id: string) => void
  onSelectPickupPoint?: (id: string) => void
  style?: StyleProp<ViewStyle>
}

/** The properties of the card for a pickup point. With an empty basket there is no time of delivery to show. */
export const getPickupPointCard = ({ type, price, availability, ...point }: PickupPoint, hasGoods: boolean) => ({
  ...point,
  kind: type,
  priceInclVat: price?.priceInclVat,
  positiveAmount: price?.positiveAmount,
  priceCurrencySymbol: price?.currency?.symbol,
  availability: hasGoods ? availability : undefined,
})

/** The list can grow to thousands of cards, hence the plain elements, which are quick to draw. */
export const MemoPickupPointsCard = ({
  id,
  kind,
  title,
  address,
  distance,
  favorite,
  priceInclVat,
  positiveAmount = false,
  priceCurrencySymbol,
  unavailable,
  temporarilyClosed,
  availability,
  onlyBasicsOnDetail = false,
  onPress,
  onSelectPickupPoint,
  style,
}: PickupPointsCardProps) => {
  const themeColors = useColors()
  const Icon = getPickupPointIcon(kind)
  const isDisabled = unavailable || temporarilyClosed
  const isPaid = isDefined(priceInclVat) && positiveAmount
  const grey = { color: themeColors['text-pickupPoints-disabled'] }
  const main = isDisabled ? grey : { color: themeColors['text-primary'] }
  const priceColor = { color: themeColors[isPaid ? 'text-pickupPoints-price' : 'text-pickupPoints-price-free'] }

  const content = (
    <>
      {favorite && <PlainText style={styles.favorite}>Vaše oblíbené místo</PlainText>}
      <PlainView style={styles.titleRow}>
        {Icon && (
          <PlainView>
            <Icon size={20} />
          </PlainView>
        )}
        <PlainText style={[styles.title, main]}>{title}</PlainText>
      </PlainView>
      <PlainText style={[styles.text, grey]}>
        {address}, {!!distance && <PlainText style={main}>{distance}km</PlainText>}
      </PlainText>
      {!onlyBasicsOnDetail && isDisabled && <PlainText style={[styles.status, grey]}>Momentálně nedostupné</PlainText>}
      {!onlyBasicsOnDetail && !isDisabled && (
        <PlainText style={[styles.status, main]}>
          <PlainText style={priceColor}>
            {isPaid ? getPriceAdvanced({ price: priceInclVat, symbol: priceCurrencySymbol }) : 'Doprava zdarma'}
          </PlainText>
          {availability ? `   ${capitalize(availability)}` : ''}
        </PlainText>
      )}
    </>
  )

  return (
    <PlainView
      style={[
        pickupPointStyles.frame,
        {
          borderColor: themeColors['border-pickupPointsCard'],
          backgroundColor: themeColors[isDisabled ? 'background-pickupPointsCard-disabled' : 'background-primary'],
        },
        style,
      ]}
    >
      {onPress ? (
        <PlainPressable role="button" onPress={() => onPress(id)} style={styles.content} testID="testIDPickupPoint">
          {content}
        </PlainPressable>
      ) : (
        <PlainView style={styles.content}>{content}</PlainView>
      )}
      {favorite && onSelectPickupPoint && (
        <Button variant={getVariant(false, isDisabled)} onPress={() => onSelectPickupPoint(id)} style={styles.pick}>
          Vyzvednout zde
        </Button>
      )}
    </PlainView>
  )
}

const styles = StyleSheet.create({
  content: { rowGap: gap.gap4 },
  favorite: {
    width: 150,
    paddingVertical: 2,
    borderRadius: border.radiusSmall,
    backgroundColor: colors.orangeLighten4,
    color: colors.black,
    fontFamily: fonts.Regular,
    fontSize: 12,
    textAlign: 'center',
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', columnGap: gap.gap8 },
  title: { flexShrink: 1, maxWidth: '90%', fontFamily: fonts.Bold, fontSize: sizes.font },
  text: { fontFamily: fonts.Regular, fontSize: sizes.caption },
  status: { fontFamily: fonts.SemiBold, fontSize: sizes.caption },
  pick: { marginTop: gap.gap8 },
})
