import { ScrollView, StyleSheet, View } from 'react-native'
import type { CategoryNode } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { IconLeftArrow } from '@/components/icons/icons'
import { MenuItem } from '@/components/lists/MenuItems'
import { RecordBoundary } from '@/components/page/boundaries'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { NothingInCategory } from './NothingInCategory'

type CategoryDetailProps = {
  categoryTitle: string
  items: CategoryNode[]
  onItemPress: (categoryId: string, name: string, itemId: string) => void
  onArrowPress: () => void
}

/** The lower categories of a menu item that open a listing. */
export const CategoryDetail = ({ categoryTitle, items, onItemPress, onArrowPress }: CategoryDetailProps) => {
  const rows = items.flatMap(({ id, name, externalId }) =>
    externalId ? (
      <RecordBoundary key={id}>
        <MenuItem title={name} onPress={() => onItemPress(externalId, name, id)} />
      </RecordBoundary>
    ) : (
      []
    ),
  )
  const header = <MemoCategoryDetailListHeaderComponent categoryTitle={categoryTitle} onArrowPress={onArrowPress} />

  return (
    <ViewWithBackground>
      {rows.length > 0 ? (
        <ScrollView contentContainerStyle={styles.list}>
          {header}
          <View style={styles.rows}>{rows}</View>
        </ScrollView>
      ) : (
        <View style={styles.empty}>
          {header}
          <NothingInCategory />
        </View>
      )}
    </ViewWithBackground>
  )
}

export const MemoCategoryDetailListHeaderComponent = ({
  categoryTitle,
  onArrowPress,
}: Pick<CategoryDetailProps, 'categoryTitle' | 'onArrowPress'>) => {
  const themeColors = useColors()
  return (
    <View style={[styles.header, { borderColor: themeColors['border-quaternary'] }]}>
      <Pressable role="button" aria-label="Zpět" hitSlop={10} onPress={onArrowPress} style={styles.arrow}>
        <IconLeftArrow size={24} color={themeColors['text-sextary']} />
      </Pressable>
      <Typography bold center role="heading" style={styles.title} testID="testIDSubCategoryTitle">
        {categoryTitle}
      </Typography>
    </View>
  )
}

const ARROW_SIZE = 24

const styles = StyleSheet.create({
  list: { paddingTop: gap.gap12, paddingBottom: gap.gap16 },
  rows: { paddingTop: gap.gap16, paddingHorizontal: gap.gap12, gap: gap.gap8 },
  empty: { flex: 1, paddingTop: gap.gap32 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: gap.gap16,
    paddingTop: gap.gap18,
    paddingBottom: 30,
    borderBottomWidth: 1,
  },
  arrow: { width: ARROW_SIZE, height: ARROW_SIZE },
  // As wide a margin as the arrow takes, so that the title stands in the middle of the screen.
  title: { flex: 1, marginRight: ARROW_SIZE },
})
