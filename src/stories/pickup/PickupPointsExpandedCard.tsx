import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { Button, ButtonStatus } from '@/components/buttons/Button'
import { IconButton } from '@/components/buttons/IconButton'
import { IconClose } from '@/components/icons/icons'
import { ImagesWithTimeoutAndFullscreenViewer } from '@/components/pictures/ImagesWithTimeoutAndFullscreenViewer'
import { isFulfilledArray } from '@/core/lists'
import { getPickupPointCard, MemoPickupPointsCard, pickupPointStyles } from '@/screens/basket/pickup/PickupPointsCard'
import { useCartCount } from '@/shop/cart/useCart'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { OrderPickupOpeningHours } from './OrderPickupOpeningHours'

type PickupPointsExpandedCardProps = Pick<ViewProps, 'onLayout'> & {
  data: PickupPoint
  onHidePress: () => void
  onPickupPress?: () => void
  onlyBasicsOnDetail?: boolean
  style?: StyleProp<ViewStyle>
}

/** A pickup point with its opening hours and photos. */
export const PickupPointsExpandedCard = ({
  data,
  onHidePress,
  onPickupPress,
  onlyBasicsOnDetail,
  style,
  onLayout,
}: PickupPointsExpandedCardProps) => {
  const themeColors = useColors()
  const { cartItemsCount } = useCartCount()

  return (
    <View
      onLayout={onLayout}
      style={[pickupPointStyles.frame, { borderColor: themeColors['border-box-secondary'] }, style]}
    >
      <MemoPickupPointsCard
        {...getPickupPointCard(data, cartItemsCount > 0)}
        onlyBasicsOnDetail={onlyBasicsOnDetail}
        style={styles.card}
      />
      <OrderPickupOpeningHours data={data.openingHours} />
      {isFulfilledArray(data.photos) && (
        <ImagesWithTimeoutAndFullscreenViewer
          photos={[...data.photos]}
          containerStyle={styles.photos}
          imageContainerStyle={styles.photo}
        />
      )}
      <Button status={ButtonStatus.OUTLINED} onPress={onHidePress} style={styles.hide}>
        Skrýt detail pobočky
      </Button>
      {onPickupPress && !data.temporarilyClosed && <Button onPress={onPickupPress}>Vyzvednout zde</Button>}
      <IconButton
        icon={IconClose}
        label="Zavřít"
        size={16.6}
        color={themeColors['icon-primary']}
        onPress={onHidePress}
        style={styles.close}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderWidth: 0, padding: 0, paddingRight: gap.gap32 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap8, marginTop: gap.gap12 },
  photo: { width: 80, height: 80 },
  hide: { marginTop: gap.gap24, marginBottom: gap.gap16 },
  close: { position: 'absolute', top: 2, right: 2 },
})
