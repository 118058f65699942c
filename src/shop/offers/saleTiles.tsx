import type { ComponentType } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { SaleSticker } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { IconB2bSale, IconFire, IconLike, type IconProps, IconReloadBox, IconTruck } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type Sale = Pick<SaleSticker, 'id' | 'name'> & { onPress: () => void }

const SALE_ICONS = new Map<string, ComponentType<IconProps>>([
  ['Právě zlevněno', IconB2bSale],
  ['RYX doporučuje', IconLike],
  ['Novinky', IconFire],
  ['Novinka', IconFire],
  ['Rozbalené a použité zboží', IconReloadBox],
  ['Doprava zdarma', IconTruck],
])

export const getCategorySaleIcon = (name: string) => SALE_ICONS.get(name) ?? IconTruck

type SaleTileProps = { name: string; onPress: () => void; style: StyleProp<ViewStyle>; labelInset: number }

const SaleTile = ({ name, onPress, style, labelInset }: SaleTileProps) => {
  const table = useColors()
  const Icon = getCategorySaleIcon(name)

  return (
    <Pressable
      role="link"
      onPress={onPress}
      style={[styles.tile, { backgroundColor: table['background-quaternary'] }, style]}
      testID="testIDSaleTile"
    >
      <View style={styles.icon}>
        <Icon color={table['text-badgePicker']} />
      </View>
      <Typography caption center paddingHorizontal={labelInset}>
        {name}
      </Typography>
    </Pressable>
  )
}

/** The current sales in a horizontal row. */
export const ActionTileCarousel = ({ data }: { data: Sale[] }) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    data={data}
    keyExtractor={({ id }) => id}
    contentContainerStyle={styles.row}
    renderItem={({ item }) => (
      <SaleTile name={item.name} onPress={item.onPress} style={styles.rowTile} labelInset={gap.gap8} />
    )}
  />
)

type BigActionTileProps = { data: Sale[]; containerStyle?: StyleProp<ViewStyle> }

/** The current sales in two columns. */
export const BigActionTile = ({ data, containerStyle }: BigActionTileProps) => (
  <FlatList
    numColumns={2}
    data={data}
    keyExtractor={({ id }) => id}
    contentContainerStyle={containerStyle}
    renderItem={({ item }) => (
      <View style={styles.gridCell}>
        <SaleTile name={item.name} onPress={item.onPress} style={styles.gridTile} labelInset={25} />
      </View>
    )}
  />
)

const styles = StyleSheet.create({
  tile: { borderRadius: 8, justifyContent: 'center' },
  icon: { alignItems: 'center', marginBottom: gap.gap12 },
  row: { paddingHorizontal: sizes.screenHorizontalPadding - 6, alignItems: 'center' },
  rowTile: { width: 130, height: 124, marginHorizontal: 6, marginBottom: gap.gap12 },
  gridCell: { width: '50%', height: 161 },
  gridTile: { flex: 1, margin: 6 },
})
