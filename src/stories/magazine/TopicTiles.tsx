import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { Typography } from '@/components/texts/Typography'
import { CategoryData, type MagazineTopic, SubCategoryData } from '@/screens/magazine/magazineIcons'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const Topic = ({ name, Icon, color = 'text-primary', size }: MagazineTopic) => (
  <>
    <Icon size={size} color={useColors()[color]} />
    <Typography caption center marginTop={gap.gap12}>
      {name}
    </Typography>
  </>
)

type TilesProps = { onPress: () => void }

/** All topics of the magazine. */
export const PlimMagCategory = ({ onPress }: TilesProps) => (
  <View style={styles.grid}>
    {CategoryData.map((topic) => (
      <Pressable key={topic.name} role="button" onPress={onPress} style={styles.category}>
        <Topic {...topic} />
      </Pressable>
    ))}
  </View>
)

/** All kinds of articles. */
export const PlimMagSubCategory = ({ onPress }: TilesProps) => {
  const backgroundColor = useColors()['background-subcategory-tile']
  return (
    <View style={[styles.grid, styles.twoColumns]}>
      {SubCategoryData.map((topic) => (
        <Pressable key={topic.name} role="button" onPress={onPress} style={[styles.subCategory, { backgroundColor }]}>
          <Topic {...topic} />
        </Pressable>
      ))}
    </View>
  )
}

type PlimSearchProps = { searchMag: string; setSearchMag: (text: string) => void }

export const PlimSearch = ({ searchMag, setSearchMag }: PlimSearchProps) => (
  <DebouncedSearchInput
    isInPlimMag
    placeholder="Prohledejte Plim magazín"
    defaultValue={searchMag}
    onSearchChange={setSearchMag}
    debounceMs={200}
    autoFocus={false}
    withMargin={false}
  />
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  category: {
    width: '33%',
    height: 100,
    padding: 10,
    marginVertical: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  twoColumns: { maxWidth: 2 * (169 + 12) },
  subCategory: {
    // As wide as it should be, on the narrowest phones a little less.
    width: '46%',
    maxWidth: 169,
    height: 161,
    margin: 6,
    borderRadius: border.radiusLarge,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
