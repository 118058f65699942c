import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { CategoryNode } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { RecordBoundary } from '@/components/page/boundaries'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export type RedMenuProps = {
  /** Nothing while the menu is loading. */
  topCategoryItems?: CategoryNode[]
  onLowerCategoryPress: (category: CategoryNode) => void
  /** Draws a line between the banner and the menu. */
  isBannerVisible?: boolean
}

const useSelectedCategory = (topCategoryItems: CategoryNode[]) => {
  const [selection, setSelection] = useState({ of: topCategoryItems, category: topCategoryItems[0] })
  // A menu that was read again starts on its first category.
  if (selection.of !== topCategoryItems) {
    setSelection({ of: topCategoryItems, category: topCategoryItems[0] })
  }
  return [selection.category, (category: CategoryNode) => setSelection({ of: topCategoryItems, category })] as const
}

const NO_CATEGORIES: CategoryNode[] = []

/**
 * The shop's top categories, above the subcategories of the chosen one. The page around the menu scrolls, not the menu.
 */
export const RedMenu = ({
  topCategoryItems = NO_CATEGORIES,
  onLowerCategoryPress,
  isBannerVisible = false,
}: RedMenuProps) => {
  const borderColor = useColors()['border-quaternary']
  const [selected, select] = useSelectedCategory(topCategoryItems)

  return (
    <View>
      <View role="tablist" style={[styles.top, { borderColor }, isBannerVisible && styles.line]}>
        {topCategoryItems.map((category) => (
          <RecordBoundary key={category.id}>
            <TopCategoryContainer item={category} isSelected={category === selected} onPress={() => select(category)} />
          </RecordBoundary>
        ))}
      </View>
      <View style={styles.grid}>
        {getRecords(selected?.items).map((category) => (
          <RecordBoundary key={category.id}>
            <LowerCategory category={category} onPress={() => onLowerCategoryPress(category)} />
          </RecordBoundary>
        ))}
      </View>
    </View>
  )
}

type TopCategoryProps = { item: CategoryNode; isSelected: boolean; onPress: () => void }

const TopCategoryContainer = ({ item: { name, imgUrl }, isSelected, onPress }: TopCategoryProps) => {
  const themeColors = useColors()
  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      onPress={onPress}
      style={styles.topCategory}
      testID="testIDCategoryHeaderItem"
    >
      <View
        style={[
          styles.circle,
          { backgroundColor: themeColors[isSelected ? 'background-icon-red-menu' : 'background-last-searched'] },
        ]}
      >
        <ImageWithLoader
          source={{ uri: imgUrl }}
          width={26}
          height={26}
          svgFillColor={isSelected ? colors.white : themeColors['icon-tertiary']}
        />
      </View>
      <Typography caption bold center numberOfLines={2} style={styles.topName}>
        {name}
      </Typography>
    </Pressable>
  )
}

const SALES_NAME = /^akce/i

const LowerCategory = ({ category, onPress }: { category: CategoryNode; onPress: () => void }) => {
  const themeColors = useColors()
  const fill = themeColors[SALES_NAME.test(category.name) ? 'background-icon-red-menu' : 'icon-tertiary']
  return (
    <Pressable role="link" onPress={onPress} style={styles.cell} testID="testIDCategoryItem">
      <ImageWithLoader source={{ uri: category.imgUrl }} width={28} height={28} svgFillColor={fill} />
      <View style={styles.name}>
        <Typography caption center height={19.5} numberOfLines={2}>
          {category.name}
        </Typography>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', flexWrap: 'wrap', rowGap: gap.gap16, paddingVertical: gap.gap18, borderBottomWidth: 1 },
  line: { borderTopWidth: 1, borderTopColor: colors.grayLighten4 },
  topCategory: { width: '33%', alignItems: 'center' },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  // As wide as the longest single word.
  topName: { width: 100, paddingTop: gap.gap8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: gap.gap12 },
  cell: {
    width: '33%',
    height: 80,
    paddingHorizontal: gap.gap12,
    marginVertical: gap.gap12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { maxWidth: '100%', height: 40, marginTop: gap.gap12 },
})
