import { FlashList } from '@shopify/flash-list'
import { StyleSheet, View } from 'react-native'
import type { ProductFilter } from '@/api/records/category'
import { Empty } from '@/components/Empty'
import { ListItem, RIGHT_ARROW_ICON } from '@/components/ListItem'
import { PageContainer } from '@/components/PageContainer'
import { Spacer } from '@/components/Spacer'
import type { ScreenProps } from '@/navigation/routes'
import { useCategoryFilters } from '@/state/categoryHooks'
import { useLaggingFilterData } from './categoryData'
import { isRangeFilter } from './filterRange'
import { ShowProductsButton } from './ShowProductsButton'
import { useShowProducts } from './useShowProducts'

const isUseless = (filter: ProductFilter) =>
  isRangeFilter(filter) ? filter.min === filter.max : filter.values.every(({ count }) => count === 0)

/** The filters of a category or a sale. */
export const CategoryFilterPage = ({
  navigation,
  route: { params: category },
}: ScreenProps<'CategoryFilter' | 'CategorySalesFilter'>) => {
  const filters = useLaggingFilterData(category)
  const selected = useCategoryFilters(category.id)
  const showProducts = useShowProducts(category)
  const valuesPage = category.stickerSemanticUrl ? 'CategorySalesFilterList' : 'CategoryFilterList'

  if (filters.data?.length === 0) {
    return <Empty title="V této části se momentálně nenachází žádný filter." />
  }
  return (
    <PageContainer swr={filters} fullscreen scrollable={false} animate={false}>
      <View style={styles.list}>
        <FlashList
          data={filters.data}
          extraData={selected}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <ListItem
              bottomBorder
              withHorizontalPadding
              withLeftMargin={false}
              disabled={isUseless(item)}
              iconTitle={{ title: item.name }}
              icon={{ ...RIGHT_ARROW_ICON, text: selected.find(({ id }) => id === item.id)?.values.length }}
              onPress={() => navigation.navigate(valuesPage, { category, filterId: item.id })}
            />
          )}
          ListFooterComponent={<Spacer height={20} />}
          showsVerticalScrollIndicator={false}
        />
      </View>
      <ShowProductsButton onPress={showProducts} />
    </PageContainer>
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
