import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconMapPin } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useNavigationHeaderIconColor } from '@/shop/header/HeaderLogo'
import {
  useCategoryAreAnyFilters,
  useCategoryFilter,
  useCategoryFilterClearValues,
  useCategoryFiltersClearAll,
} from '@/state/catalogue/categoryHooks'
import { gap } from '@/theme/tokens'

/** A link at the right end of a header; nothing while there is nothing to do. */
export const HeaderText = ({ text, active, onPress }: { text: string; active: boolean; onPress: () => void }) =>
  active ? (
    <Pressable onPress={onPress} style={styles.link} hitSlop={12} accessibilityRole="button">
      <Typography link style={styles.text}>
        {text}
      </Typography>
    </Pressable>
  ) : null

export const HeaderResetCategoryFiltersText = ({ categoryId }: { categoryId: string }) => (
  <HeaderText text="Resetovat" active={useCategoryAreAnyFilters(categoryId)} onPress={useCategoryFiltersClearAll()} />
)

export const HeaderResetCategoryFilterValuesText = ({ filterId }: { filterId: string }) => {
  const filter = useCategoryFilter(filterId)
  const clearValues = useCategoryFilterClearValues(filterId)
  return <HeaderText text="Resetovat" active={Boolean(filter?.values.length)} onPress={clearValues} />
}

export const HeaderMapIcon = ({ onPress }: { onPress: () => void }) => {
  const color = useNavigationHeaderIconColor()
  return (
    <Pressable onPress={onPress} style={styles.map} hitSlop={12} accessibilityRole="button" accessibilityLabel="Mapa">
      <Typography color={color}>Mapa</Typography>
      <IconMapPin size={20} color={color} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  link: { alignItems: 'center', justifyContent: 'center', marginHorizontal: 14 },
  text: { fontSize: 16 },
  map: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8, marginRight: gap.gap8 },
})
