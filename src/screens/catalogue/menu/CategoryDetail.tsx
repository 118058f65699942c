import { ScrollView, StyleSheet, View } from 'react-native'
import type { CategoryNode } from '@/api/records/category'
import { IconButton } from '@/components/buttons/IconButton'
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
      <IconButton
        icon={IconLeftArrow}
        label="Zpět"
        size={24}
        color={themeColors['text-sextary']}
        onPress={onArrowPress}
      />
      <Typography bold center role="heading" style={styles.title} testID="testIDSubCategoryTitle">
        {categoryTitle}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: gap.gap12, paddingBottom: gap.gap16 },
  rows: { paddingTop: gap.gap16, paddingHorizontal: gap.gap12, gap: gap.gap8 },
  empty: { flex: 1, paddingTop: gap.gap32 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingTop: gap.gap8,
    paddingBottom: gap.gap20,
    borderBottomWidth: 1,
  },
  // As wide a margin as the arrow takes, so that the title stands in the middle of the screen.
  title: { flex: 1, marginRight: 44 },
})
