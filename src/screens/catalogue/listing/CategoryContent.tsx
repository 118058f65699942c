import type { FlashListRef } from '@shopify/flash-list'
import { type RefObject, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { CategoryNode } from '@/api/records/category'
import type { ProductListItem } from '@/api/records/product'
import { Empty } from '@/components/notices/Empty'
import type { CategoryFilterParams } from '@/navigation/routes'
import { MemoLastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { useCategoryAreAnyFilters, useCategoryFiltersClearAll } from '@/state/catalogue/categoryHooks'
import { gap } from '@/theme/tokens'
import { MemoCategoryListHeader } from './CategoryListHeader'
import type { ProductList } from './categoryProducts'
import { ProductListView } from './ProductListView'

type ListView = RefObject<FlashListRef<ProductListItem> | null>

/** Scrolls to the first product when the filters or the sort have changed. */
const useScrollingUpForNewQuestion = (view: ListView, question: string) => {
  const seenQuestion = useRef(question)

  useEffect(() => {
    if (seenQuestion.current !== question) {
      seenQuestion.current = question
      view.current?.scrollToOffset({ offset: 0, animated: false })
    }
  }, [question, view])
}

type CategoryContentProps = {
  category: CategoryFilterParams
  /** The lower categories. */
  categories?: CategoryNode[]
  list: ProductList
  isCovered?: boolean
  lastVisitedProducts?: ProductListItem[]
}

/** The products of a category or a sale with all that belongs to them. */
export const CategoryContent = ({
  category,
  categories = [],
  list,
  isCovered,
  lastVisitedProducts = [],
}: CategoryContentProps) => {
  const view = useRef<FlashListRef<ProductListItem>>(null)
  useScrollingUpForNewQuestion(view, list.question)
  const [areAllCategoriesShown, setAreAllCategoriesShown] = useState(false)

  const showPage = (page: number) => {
    view.current?.scrollToOffset({ offset: 0, animated: false })
    list.showPage(page)
  }

  return (
    <ProductListView
      ref={view}
      list={list}
      isCovered={isCovered}
      onPageChange={showPage}
      ListHeaderComponent={
        <MemoCategoryListHeader
          category={category}
          categories={categories.filter(({ type }) => type !== 'help')}
          hasProducts={list.items.length > 0}
          productsCount={list.pager?.itemsTotal}
          areAllCategoriesShown={areAllCategoriesShown}
          showAllCategories={() => setAreAllCategoriesShown(true)}
        />
      }
      empty={<MemoListEmptyProductsComponent categoryId={category.id} />}
      end={
        lastVisitedProducts.length > 0 && (
          <MemoLastVisitedProducts items={lastVisitedProducts} titleGapLeft carouselStyle={styles.carousel} />
        )
      }
      testID="testIDProductList"
    />
  )
}

/** If the filters match nothing, the customer must be able to reset them. */
const MemoListEmptyProductsComponent = ({ categoryId }: { categoryId: string }) => {
  const areAnyFilters = useCategoryAreAnyFilters(categoryId)
  const clearFilters = useCategoryFiltersClearAll()

  return (
    <Empty
      title="V této kategorii se momentálně nenachází žádný produkt."
      padding={{ top: 0 }}
      action={areAnyFilters ? { title: 'Resetovat', onPress: clearFilters } : 'none'}
    />
  )
}

const styles = StyleSheet.create({
  carousel: { paddingLeft: gap.gap12, paddingTop: gap.gap16, paddingBottom: gap.gap12 },
})
