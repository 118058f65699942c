import './fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import type { ProductFilter, ProductListPage, SelectedFiltersBody } from '@/api/records/category'
import type { ProductListItem } from '@/api/records/product'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import * as pages from '@/screens/catalogue/pages'
import { useStore } from '@/state/store/useStore'
import { GlobalSwrConfig } from '../src/data/reading/GlobalSwrConfig'
import { openFakeShop, pass } from './fakeShop'
import { renderApp } from './render'

/** To be imported first in a test: the real pages of the catalogue, over a shop with one category, "c". */

export const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()

const PAGES: Partial<Record<keyof RootStackParamList, ComponentType<never>>> = {
  Home: () => null,
  SpecCategoryList: pages.CategoryPage,
  CategoryFilter: pages.CategoryFilterPage,
  CategoryFilterList: pages.CategoryFilterListPage,
  CategorySalesMenuList: pages.CategorySalesMenuPage,
  CategorySalesProductsList: pages.CategorySalesProductsPage,
}

const createProduct = (number: number): ProductListItem => ({
  id: `p${number}`,
  name: `Výrobek ${number}`,
  thumbUrl: '',
  normalPrice: 100 * number,
  actionTypes: [],
  availability: 'skladem',
  ratingsCount: 0,
  averageRatingInPercent: 0,
  sellingState: 'SALEABLE',
  timeLimitedOffer: false,
  priceInfo: {
    currentPrice: { priceExclVat: 0, priceInclVat: 0 },
    originalPrice: { priceExclVat: 0, priceInclVat: 0 },
    currency: { id: 'CZK', code: 'CZK', symbol: 'Kč' },
  },
})

/** The product with the lowest number of each page names the page. */
export const getPageName = (page: number) => `Výrobek ${(page - 1) * 30 + 1}`

export const PRODUCTS_CALL = (page: number, sort = 'sort=DEFAULT&direction=ASC') =>
  `POST 1.2/categories/c/products?page=${page}&pageSize=30&${sort}`

export const createPage = (page: number, itemsTotal: number): ProductListPage => {
  const all = Array.from({ length: itemsTotal }, (_, index) => createProduct(index + 1))
  const pager = { page, pageSize: 30, pagesTotal: Math.ceil(itemsTotal / 30), itemsTotal }
  return { items: all.slice(30 * (page - 1), 30 * page), pager }
}

type Answers = Parameters<typeof openFakeShop>[0]
type Settings = {
  /** How many products match a selection. */
  count?: (selected: SelectedFiltersBody['selectedFilters']) => number
  filters?: ProductFilter[]
  answers?: Answers
}

const readFilters = (body?: string): SelectedFiltersBody['selectedFilters'] => JSON.parse(body ?? '{}').selectedFilters

export const openCatalogue = async ({ count = () => 100, filters = [], answers }: Settings = {}) => {
  const answerPage =
    (page: number): Answers[string] =>
    ({ body }) => ({ body: createPage(page, count(readFilters(body))) })
  const shop = openFakeShop({
    'GET 1.0/configuration': { body: {} },
    'GET 1.0/categories/children/c': { body: [] },
    ...Object.fromEntries([1, 2, 3, 4].map((page) => [PRODUCTS_CALL(page), answerPage(page)])),
    'POST 1.3/categories/c/filters': { body: filters },
    ...answers,
  })
  await act(async () => useStore.getState().category.filter.clearAllFilters())
  await renderApp(
    <GlobalSwrConfig>
      <FavoritesProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            {Object.entries(PAGES).map(([name, page]) => (
              <Stack.Screen
                key={name}
                name={name as keyof RootStackParamList}
                component={page as ComponentType<object>}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </FavoritesProvider>
    </GlobalSwrConfig>,
  )
  return shop
}

export const CATEGORY = { id: 'c', name: 'Kategorie' }

export const openListing = async (settings?: Settings) => {
  const shop = await openCatalogue(settings)
  await act(async () => navigation.navigate('SpecCategoryList', CATEGORY))
  await pass(100)
  return shop
}

export const press = async (name: string | RegExp) => {
  await fireEvent.press(screen.getByRole('button', { name }))
  await pass(100)
}

/** What a customer does on the filter pages, without going there. */
export const choose = async (filter: ProductFilter, ...values: ProductFilter['values']) => {
  await act(async () => {
    const toggle = useStore.getState().category.filter.filterValueSetter(filter, CATEGORY.id)
    for (const value of values) toggle(value)
  })
  await pass(100)
}
