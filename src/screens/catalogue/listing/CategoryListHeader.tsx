import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { CategoryNode } from '@/api/records/category'
import { Pressable } from '@/components/buttons/Pressable'
import { IconPlusCircle } from '@/components/icons/icons'
import { Spacer } from '@/components/layout/Spacer'
import { useModal } from '@/components/notices/Modal'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { useSharedData } from '@/data/reading/useApi'
import type { CategoryFilterParams, ScreenProps } from '@/navigation/routes'
import { animateNextLayout } from '@/platform/motion/layoutAnimation'
import { MemoCategoryItem, type PressedCategory } from '@/shop/category/CategoryItem'
import { CATEGORY_SALES_TITLE_NAME } from '@/shop/category/salesCategory'
import { TavoroSmallBannerWithData } from '@/shop/promotions/TavoroSmallBanner'
import { useCategoryAreAnyFilters } from '@/state/catalogue/categoryHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { MemoFilters } from './Filters'
import { MemoInfoProductsLine } from './InfoProductsLine'
import { Sorts } from './Sorts'

type Navigation = ScreenProps<'SpecCategoryList'>['navigation']

const FIRST_TILES = 9
/** Up to this number, all tiles are shown: hiding the last few behind a button is not worth it. */
const MOST_TILES_AT_ONCE = 12

const ARTICLE_TYPES = ['plim', 'help', 'hint']

const handleCategoryPress = ({ push }: Navigation, { id, name, type, externalId, seoTitle }: PressedCategory) => {
  if (name === CATEGORY_SALES_TITLE_NAME) {
    push('CategorySalesMenuList')
  } else if (type === 'category') {
    push('SpecCategoryList', { id, name, seoTitle })
  } else if (externalId && ARTICLE_TYPES.includes(type)) {
    const article = { screen: 'ArticleDetailWithId', params: { id: externalId } } as const
    push('RootTabNavigator', { screen: 'PlimTab', params: article })
  }
}

/** The first article among the categories comes last. */
const sortCategories = (categories: CategoryNode[]) => {
  const article = categories.find(({ type }) => type !== 'category')
  return article ? [...categories.filter((category) => category !== article), article] : categories
}

type CategoryListHeaderProps = {
  category: CategoryFilterParams
  /** The lower categories. */
  categories: CategoryNode[]
  hasProducts: boolean
  productsCount?: number
  /** Kept outside, because the header is built anew when the customer changes between rows and a grid. */
  areAllCategoriesShown: boolean
  showAllCategories: () => void
}

export const MemoCategoryListHeader = ({
  category,
  categories,
  hasProducts,
  productsCount,
  areAllCategoriesShown,
  showAllCategories,
}: CategoryListHeaderProps) => {
  const navigation = useNavigation<Navigation>()
  const sorts = useModal()
  const areAnyFilters = useCategoryAreAnyFilters(category.id)
  const isFilled = hasProducts || areAnyFilters

  const handleFilterPress = () =>
    navigation.navigate(category.stickerSemanticUrl ? 'CategorySalesFilter' : 'CategoryFilter', category)

  return (
    <View>
      {categories.length > 0 && (
        <CategoryTiles
          categories={sortCategories(categories)}
          onlySmall={isFilled}
          areAllShown={areAllCategoriesShown || categories.length <= MOST_TILES_AT_ONCE}
          showAll={() => {
            animateNextLayout()
            showAllCategories()
          }}
          onPress={(pressed) => handleCategoryPress(navigation, pressed)}
        />
      )}
      {isFilled && (
        <MemoInfoProductsLine
          withTileSwitchVariant
          productsCount={productsCount}
          onSortPress={sorts.open}
          onFilterPress={handleFilterPress}
        />
      )}
      <Sorts isVisible={sorts.isVisible} onClose={sorts.close} />
      {areAnyFilters && <MemoFilters categoryId={category.id} />}
      <PartnerBanner {...category} />
      <Spacer height={10} />
    </View>
  )
}

const PartnerBanner = ({ seoTitle, itemId }: Pick<CategoryFilterParams, 'seoTitle' | 'itemId'>) => {
  const [mainCategory] = getRecords(useSharedData(CACHED_API.CATEGORIES, seoTitle ? undefined : itemId))
  return (
    <TavoroSmallBannerWithData variant="CATEGORY" seoTitle={seoTitle} mainCategorySeoTitle={mainCategory?.seoTitle} />
  )
}

type CategoryTilesProps = {
  categories: CategoryNode[]
  onlySmall: boolean
  areAllShown: boolean
  showAll: () => void
  onPress: (category: PressedCategory) => void
}

const CategoryTiles = ({ categories, onlySmall, areAllShown, showAll, onPress }: CategoryTilesProps) => {
  const color = useColors()['text-primary']

  return (
    <>
      <View style={styles.tiles}>
        {(areAllShown ? categories : categories.slice(0, FIRST_TILES)).map((category) => (
          <RecordBoundary key={`${category.id}-${category.externalId}`}>
            <MemoCategoryItem {...category} onlySmall={onlySmall} onPress={onPress} />
          </RecordBoundary>
        ))}
      </View>
      {!areAllShown && (
        <Pressable role="button" onPress={showAll} style={styles.showAll}>
          <IconPlusCircle size={16} color={color} />
          <Typography size={12}>Všechny kategorie</Typography>
        </Pressable>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: sizes.screenHorizontalPadding,
    paddingBottom: gap.gap12,
    paddingHorizontal: gap.gap12,
    marginRight: -4,
  },
  showAll: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: gap.gap16,
  },
})
