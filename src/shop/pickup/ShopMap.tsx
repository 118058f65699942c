import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Shop } from '@/api/records/shop'
import { Pressable } from '@/components/buttons/Pressable'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { openNavigation } from '@/core/links'
import { isDefined } from '@/core/presence'
import { MapView } from '@/platform/maps/maps'
import { border, colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const SPAN = { latitudeDelta: 0.003, longitudeDelta: 0.003 }

type ShopMapProps = {
  shop: Pick<Shop, 'id' | 'name' | 'street' | 'zip' | 'city' | 'latitude' | 'longitude'>
  showAddressBox?: boolean
  /** What a press does. */
  onPressAction?: 'showDetail' | 'navigate' | 'none'
  style?: StyleProp<ViewStyle>
}

/** A small map with one shop on it. */
export const ShopMap = ({ shop, showAddressBox = true, onPressAction = 'showDetail', style }: ShopMapProps) => {
  const themeColors = useColors()
  const openAbove = useOpenAbove()
  const { id, name, street, zip, city, latitude, longitude } = shop
  const position = { latitude, longitude }
  const action = {
    showDetail: { label: 'Detail pobočky', press: () => openAbove('RootOfficeDetail', { id }) },
    navigate: { label: 'Navigovat', press: () => openNavigation(latitude, longitude, name) },
    none: undefined,
  }[onPressAction]
  const addressBox = showAddressBox && (
    <View style={[styles.address, { backgroundColor: themeColors['background-primary'] }]}>
      <Typography caption link>{`${street}\n${zip} ${city}`}</Typography>
    </View>
  )

  // The phone's map ends the application when it is given no numbers.
  if (!isDefined(latitude) || !isDefined(longitude)) return null
  return (
    <View style={[styles.box, style]}>
      <MapView key={id} initialRegion={{ ...position, ...SPAN }} markers={[{ id, ...position }]} style={styles.fill} />
      {/* Covers the map, which would otherwise take the touches that scroll the page. */}
      {action ? (
        <Pressable
          role="button"
          aria-label={[action.label, name, ...(showAddressBox ? [street, `${zip} ${city}`] : [])].join(' ')}
          onPress={action.press}
          style={styles.fill}
        >
          {addressBox}
        </Pressable>
      ) : (
        <View style={styles.fill}>{addressBox}</View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { height: 220, marginBottom: gap.gap12, backgroundColor: colors.greenLighten5 },
  fill: StyleSheet.absoluteFill,
  address: {
    position: 'absolute',
    top: gap.gap4,
    left: gap.gap4,
    padding: gap.gap8,
    borderRadius: border.radiusMedium,
  },
})
