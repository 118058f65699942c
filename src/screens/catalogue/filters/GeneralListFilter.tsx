import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductFilter, ProductFilterValue } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { CheckBox } from '@/components/inputs/CheckBox'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { Spacer } from '@/components/layout/Spacer'
import { Typography } from '@/components/texts/Typography'
import { hasString } from '@/core/texts'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { useCategoryFilterValues, useCategorySetFilterValue } from '@/state/catalogue/categoryHooks'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ShowProductsButton } from './ShowProductsButton'

type GeneralListFilterProps = {
  filter: ProductFilter
  categoryId: string
  withSearch: boolean
  /** The counts on the screen are out of date, so presses are ignored until the new ones have come. */
  isLagging: boolean
  onShowingFiltersPress: () => void
}

export const GeneralListFilter = ({
  filter,
  categoryId,
  withSearch,
  isLagging,
  onShowingFiltersPress,
}: GeneralListFilterProps) => {
  const [searchText, setSearchText] = useState('')
  const chosen = useCategoryFilterValues(filter.id, categoryId)
  const toggle = useCategorySetFilterValue(filter, categoryId)

  return (
    <View style={styles.page}>
      {withSearch && (
        <View style={styles.search}>
          <DebouncedSearchInput
            autoFocus={false}
            withMargin={false}
            placeholder="Hledat"
            debounceMs={200}
            onSearchChange={setSearchText}
          />
        </View>
      )}
      <View style={styles.page}>
        <FlashList
          data={filter.values.filter(({ name }) => hasString(name, searchText))}
          keyExtractor={({ id, groupId }) => `${groupId}-${id}`}
          renderItem={({ item }) => (
            <FilterValueRow
              value={item}
              isChosen={chosen.some(({ id, groupId }) => id === item.id && groupId === item.groupId)}
              onPress={() => !isLagging && toggle(item)}
            />
          )}
          ListFooterComponent={<Spacer height={20} />}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
        />
      </View>
      <ShowProductsButton onPress={onShowingFiltersPress} />
    </View>
  )
}

type FilterValueRowProps = { value: ProductFilterValue; isChosen: boolean; onPress: () => void }

const FilterValueRow = ({ value: { name, count }, isChosen, onPress }: FilterValueRowProps) => {
  const themeColors = useColors()
  const isDisabled = count === 0
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChosen}
      aria-disabled={isDisabled}
      disabled={isDisabled}
      {...choiceKeys(onPress)}
      onPress={onPress}
      style={[
        styles.row,
        {
          borderColor: themeColors['border-quaternary'],
          backgroundColor: themeColors[isDisabled ? 'background-pickupPointsCard-disabled' : 'background-primary'],
        },
      ]}
    >
      <Typography color={isDisabled ? colors.grayDarken1 : undefined} style={styles.name}>
        {name}
        <Typography caption gray>{` (${count})`}</Typography>
      </Typography>
      <CheckBox checked={isChosen} disabled={isDisabled} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginHorizontal: sizes.screenHorizontalPadding, marginTop: gap.gap20, marginBottom: 10 },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.gap12,
    paddingHorizontal: sizes.base,
    borderBottomWidth: 1,
  },
  name: { flex: 1 },
})
