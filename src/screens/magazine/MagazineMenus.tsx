import { StyleSheet, View } from 'react-native'
import type { MagazineMenuCategory, MagazineMenuEntry } from '@/api/records/article'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { useFrame } from '@/platform/frame/frame'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getRedMenuPlimIcon, getRedMenuPlimSubCategoryIcon } from './magazineIcons'

type MenuProps<Entry> = { data: Entry[]; onPress: (entry: Entry) => void }

/** The magazine's topics in three columns. */
export const RedMenuPlim = ({ data, onPress }: MenuProps<MagazineMenuCategory>) => {
  const table = useColors()
  return (
    <View style={styles.menu}>
      {data.map((category) => (
        <Pressable key={category.tag} role="link" onPress={() => onPress(category)} style={styles.cell}>
          {getRedMenuPlimIcon(category.title, table)}
          <View style={styles.title}>
            <Typography caption center height={19.5} color={table['text-availability-neutral']} numberOfLines={2}>
              {category.title}
            </Typography>
          </View>
        </Pressable>
      ))}
    </View>
  )
}

/** The kinds of articles of one topic in two columns. */
export const RedMenuPlimSubCategory = ({ data, onPress }: MenuProps<MagazineMenuEntry>) => {
  const table = useColors()
  const { width } = useFrame()
  const size = { width: (width - 2 * sizes.margin - TILE_GAP) / 2, height: width / 2 }
  return (
    <View style={styles.tiles}>
      {data.map((entry) => (
        <Pressable
          key={entry.title}
          role="link"
          onPress={() => onPress(entry)}
          style={[styles.tile, size, { backgroundColor: table['background-subcategory-tile'] }]}
        >
          {getRedMenuPlimSubCategoryIcon(entry.title, table)}
          <Typography caption center color={table['text-availability-neutral']}>
            {entry.title}
          </Typography>
        </Pressable>
      ))}
    </View>
  )
}

const TILE_GAP = gap.gap12

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: gap.gap24 },
  cell: { width: '33.33%', height: 80, alignItems: 'center', justifyContent: 'center', gap: gap.gap4 },
  title: { maxWidth: '100%', height: 40, paddingHorizontal: gap.gap4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP, paddingHorizontal: sizes.margin },
  tile: {
    borderRadius: border.radiusLarge,
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.gap12,
  },
})
