import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useCountdown } from '@/shop/offers/countdown'
import { border, colors, gap, zIndex } from '@/theme/tokens'
import { MemoInfoBar } from './InfoBar'

type OfferProps = { limitOffer?: boolean; timeOfferSalableTo?: number; timeOfferSalableFrom?: number }

/** The time left of a limited offer, drawn anew every second. */
export const MemoInfoBarBlackFriday = ({
  style,
  limitOffer = false,
  timeOfferSalableTo,
  timeOfferSalableFrom,
}: OfferProps & { style?: StyleProp<ViewStyle> }) => {
  const { text } = useCountdown(timeOfferSalableTo, timeOfferSalableFrom, limitOffer)
  return (
    !!text && (
      <View style={style}>
        <Typography small bold white center height={15} numberOfLines={1}>
          {text}
        </Typography>
      </View>
    )
  )
}

type TypeBonusProps = OfferProps & { actionType?: string }

const OfferBadge = ({ actionType, ...offer }: TypeBonusProps) =>
  useIsBlackFridayActive() ? (
    <MemoInfoBarBlackFriday style={styles.badge} {...offer} />
  ) : (
    <MemoInfoBar style={styles.badge} actionType={actionType} />
  )

/** The badge at the top of a tile: an offer's countdown during a Black Friday event, else the product's label. */
export const MemoTypeBonus = (props: TypeBonusProps) =>
  // Only offers watch the event: most tiles of a listing have nothing to count down.
  props.timeOfferSalableTo ? (
    <OfferBadge {...props} />
  ) : (
    <MemoInfoBar style={styles.badge} actionType={props.actionType} />
  )

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    zIndex: zIndex.sticky,
    paddingVertical: gap.gap2,
    paddingHorizontal: gap.gap8,
    borderBottomLeftRadius: border.radiusMedium,
    borderBottomRightRadius: border.radiusMedium,
    backgroundColor: colors.black,
  },
})
