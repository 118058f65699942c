import type { ComponentType, ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconFilter, IconList, IconList2, type IconProps, IconSort } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { getCountWord } from '@/core/texts'
import { useIsNarrow } from '@/platform/frame/frame'
import {
  useCategorySort,
  useCategorySortTileVariant,
  useCategorySortToggleTileVariant,
} from '@/state/catalogue/categoryHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export type InfoProductsLineProps = {
  productsCount?: number
  /** Where the count is cut off: there may be more products. */
  maxProductsCount?: number
  /** The sort of a list that has its own ones, such as the search. Without it, the sort of the categories is shown. */
  sort?: { text: string }
  onSortPress: () => void
  onFilterPress?: () => void
  withTileSwitchVariant?: boolean
  style?: StyleProp<ViewStyle>
}

const getProductsCount = (count = 0, max?: number) => {
  const mark = count === max ? '+' : ''
  if (count === 0) return 'Žádné produkty'
  if (count === 1) return '1 produkt'
  return `${count}${mark} ${getCountWord(count, 'produkt', 'produkty', 'produktů')}`
}

/** The bar above a list of products: how many there are, and how to sort, filter and lay them out. */
export const MemoInfoProductsLine = ({
  productsCount,
  maxProductsCount,
  sort,
  onSortPress,
  onFilterPress,
  withTileSwitchVariant,
  style,
}: InfoProductsLineProps) => {
  const borderColor = useColors()['border-productTile']
  const categorySort = useCategorySort()
  const isNarrow = useIsNarrow()
  const { text } = sort ?? categorySort

  return (
    <View style={[styles.line, { borderColor }, style]}>
      {productsCount === undefined ? (
        <View />
      ) : (
        <Typography small testID="testIDProductsCount">
          {getProductsCount(productsCount, maxProductsCount)}
        </Typography>
      )}
      <View style={styles.tools}>
        <Tool Icon={IconSort} label={`Řazení: ${text}`} onPress={onSortPress}>
          <Typography small>
            {!isNarrow && 'Řazení: '}
            <Typography small semibold>
              {text}
            </Typography>
          </Typography>
        </Tool>
        {onFilterPress && (
          <Tool Icon={IconFilter} label="Filtrovat" onPress={onFilterPress}>
            <Typography small>Filtrovat</Typography>
          </Tool>
        )}
        {withTileSwitchVariant && <TileSwitch />}
      </View>
    </View>
  )
}

const TileSwitch = () => {
  const isList = useCategorySortTileVariant() === 'ONE_HORIZONTAL'
  const toggle = useCategorySortToggleTileVariant()
  return (
    <Tool
      Icon={isList ? IconList2 : IconList}
      label={isList ? 'Zobrazit produkty v mřížce' : 'Zobrazit produkty v řádcích'}
      onPress={toggle}
      style={styles.tileSwitch}
    />
  )
}

type ToolProps = {
  Icon: ComponentType<IconProps>
  label: string
  onPress: () => void
  style?: ViewStyle
  children?: ReactNode
}

const Tool = ({ Icon, label, onPress, style, children }: ToolProps) => {
  const color = useColors()['icon-primary']
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={[styles.tool, style]}>
      <Icon size={12} color={color} />
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    paddingVertical: 6,
    paddingLeft: sizes.screenHorizontalPadding,
    marginBottom: gap.gap12,
  },
  tools: { flexDirection: 'row', alignItems: 'center' },
  // The bar is thinner than a finger, so the press areas reach past it.
  tool: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: gap.gap8,
    paddingVertical: gap.gap16,
    marginVertical: -gap.gap8,
  },
  tileSwitch: { paddingRight: sizes.screenHorizontalPadding + 4 },
})
