import { ScrollView, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/buttons/IconButton'
import { IconClose } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useCategoryFilterClearFilter, useCategoryFilters } from '@/state/catalogue/categoryHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** The selected filters of a category, each with a cross that removes it. */
export const MemoFilters = ({ categoryId }: { categoryId: string }) => {
  const themeColors = useColors()
  const filters = useCategoryFilters(categoryId)
  const clearFilter = useCategoryFilterClearFilter()

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {filters.map(({ id, name, values }) => (
        <View
          key={id}
          style={[styles.chip, { borderColor: themeColors['border-productTile'] }]}
          testID="testIDFilterChip"
        >
          <View>
            <Typography bold caption>
              {name}
            </Typography>
            {values.map((value) => (
              <Typography key={`${value.groupId}-${value.id}`} caption numberOfLines={1}>
                {value.name}
              </Typography>
            ))}
          </View>
          <IconButton
            icon={IconClose}
            label={`Zrušit filtr ${name}`}
            size={12}
            color={themeColors['icon-primary']}
            onPress={() => clearFilter(id)}
            style={styles.cross}
          />
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  strip: { marginBottom: 6 },
  content: { gap: gap.gap8, paddingHorizontal: sizes.screenHorizontalPadding },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    padding: 10,
    borderWidth: 1,
    borderRadius: sizes.radius,
  },
  // The press area is larger than the chip, so that a finger finds it.
  cross: { marginVertical: -10, marginRight: -16 },
})
