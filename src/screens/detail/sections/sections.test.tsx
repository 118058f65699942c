import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { ProductDetailProduct, ProductDetailResponse } from '@/api/records/productDetail'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import { reread } from '@/api/reread'
import { POPUP } from '@/core/Popup'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { openFakeShop, pass } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { ChosenVanillaItemsProvider, RequestConfigurationProvider } from '../page/configuration'
import type { SectionProps } from '../page/section'
import { MemoAppleConfigurationOptions } from './MemoAppleConfigurationOptions'
import { MemoNextProducts } from './MemoNextProducts'
import { MemoProductArticles } from './MemoProductArticles'
import { MemoProductDetailDescriptionAndTechSpec } from './MemoProductDetailDescriptionAndTechSpec'
import { MemoProductDetailDiscount } from './MemoProductDetailDiscount'
import { MemoProductDetailGifts } from './MemoProductDetailGifts'
import { getVariantUrl, MemoProductDetailVariants } from './MemoProductDetailVariants'
import { MemoProductServices } from './MemoProductServices'
import { MemoProductVanillaData } from './MemoProductVanillaData'

jest.mock('@/platform/links/clipboard', () => ({ clipboard: { setString: async () => {} } }))

const sample = createSampleShop({ now: Date.now(), pictureHost: 'https://shop.test' })
const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null

/** The page of the first product of a kind, as the staff's test cases list them. */
const findDetail = (typeId: string) => {
  const productId = sample.testCases.find((testCase) => testCase.typeId === typeId)?.productIds[0] ?? ''
  const detail = sample.createDetail(productId)
  if (!detail) throw new Error(`The sample shop has no product for "${typeId}"`)
  return detail
}

const openSection = async (
  Section: ComponentType<SectionProps>,
  detail: ProductDetailResponse,
  answers: Parameters<typeof openFakeShop<string>>[0] = {},
) => {
  const shop = openFakeShop<string>({ 'GET 1.2/cart': { body: { items: [] } }, ...answers })
  const Page = () => (
    <RequestConfigurationProvider productId={detail.product.id}>
      <ChosenVanillaItemsProvider product={detail.product}>
        <Section detail={detail} />
      </ChosenVanillaItemsProvider>
    </RequestConfigurationProvider>
  )
  await renderApp(
    <GlobalSwrConfig>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="RootBasket" component={Page} />
          <Stack.Screen name="RootProductDetail" component={Nothing} />
          <Stack.Screen name="RootTabNavigator" component={Nothing} />
          <Stack.Screen name="RootRelatedArticlesPage" component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </GlobalSwrConfig>,
  )
  await pass(100)
  return shop
}

const press = async (name: string | RegExp, role = 'button') => {
  await fireEvent.press(screen.getByRole(role, { name }))
  await pass(100)
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

it('lists the parts of a set with their prices beside the chosen one', async () => {
  const part = { description: '', preselectedItem: false, removeSelectionItem: false }
  const detail = findDetail('sestava')
  const vanillaData = {
    price: 0,
    vanillaGroup: [
      {
        groupId: 'disk',
        title: 'Disk',
        pictureUrl: '',
        entityAttributeDescriptorId: 1,
        storage: true,
        items: [
          { ...part, stockItemId: 'small', title: 'Malý', price: 800 },
          { ...part, stockItemId: 'middle', title: 'Střední', price: 1000, preselectedItem: true },
          { ...part, stockItemId: 'big', title: 'Velký', price: 1500 },
        ],
      },
    ],
  }
  await openSection(MemoProductVanillaData, { ...detail, product: { ...detail.product, vanillaData } })
  const getPrices = () => screen.getAllByText(/Kč$/).map(({ props }) => props.children)

  await press(/Disk.*Střední/)
  expect(getPrices()).toEqual(['- 200\u00a0Kč', '0\u00a0Kč', '+ 500\u00a0Kč'])
  await press(/Velký/, 'radio')
  await press(/Disk.*Velký/)
  expect(getPrices()).toEqual(['- 700\u00a0Kč', '- 500\u00a0Kč', '0\u00a0Kč'])
})

it('asks for what is built to order and opens what is another product', async () => {
  const detail = findDetail('konfigurace-na-prani')
  const other = detail.product.configurationGroup?.[0]?.groupProducts.find(
    ({ selected, displayStyle }) => !selected && displayStyle === 'PRODUCT',
  )
  await openSection(MemoAppleConfigurationOptions, detail)

  await press(/Klávesnice/)
  await press(/Německá/, 'radio')
  expect(screen.getByRole('radio', { name: /Česká/ })).toBeChecked()
  await press(/Anglická/, 'radio')
  expect(screen.queryByRole('radio')).toBeNull()
  expect(screen.getByRole('button', { name: /Klávesnice.*Anglická/ })).toBeOnTheScreen()
  expect(navigation.getCurrentRoute()?.name).toBe('RootBasket')

  await press(/Paměť a úložiště/)
  await press(new RegExp(other?.name ?? ''), 'radio')
  expect(navigation.getRootState()?.routes).toMatchObject([
    { name: 'RootProductDetail', params: { item: { id: other?.stockItemId } } },
  ])
})

it('opens another variant of the product, but no combination that does not exist', async () => {
  const detail = findDetail('dve-skupiny-variant')
  const [first, second, third] = ['Černá', 'Bílá', 'Modrá'].map((variantTitle, index) => ({
    id: `v${index}`,
    title: `Telefon ${variantTitle}`,
    variantTitle,
    value: '',
    current: index === 0,
    combinationAvailable: index < 2,
    pictureUrlList: ['/telefon.jpg'],
  }))
  if (!first || !second || !third) throw new Error('Three variants are needed')
  const variantGroup2 = { name: 'Barva', displayStyle: 'PRODUCT_PICTURE' as const, products: [first, second, third] }
  const product: ProductDetailProduct = { ...detail.product, variantGroup1: undefined, variantGroup2 }
  await openSection(MemoProductDetailVariants, { ...detail, product })

  await press(/Barva \(3\).*Černá/)
  expect(within(screen.getByRole('radio', { name: /Modrá/ })).getByText('neexistující kombinace')).toBeOnTheScreen()
  await press(/Modrá/, 'radio')
  expect(navigation.getCurrentRoute()?.name).toBe('RootBasket')
  await press(/Barva/)
  await press(/Bílá/, 'radio')
  expect(navigation.getCurrentRoute()?.params).toEqual({
    item: { id: 'v1', name: 'Telefon Bílá', thumbUrl: getVariantUrl('/telefon.jpg') },
  })
})

it('offers three services of each group, and ticks them for this product only', async () => {
  const detail = findDetail('mnoho-sluzeb')
  const createGroup = (labels: string[], articleTitle?: string): SellingOptionGroup => ({
    id: labels.join(),
    type: '',
    label: '',
    articleTitle,
    articleHtml: '<p>Podmínky</p>',
    options: labels.map((label) => ({ id: label, label, price: null, chosen: false, chosenReducedMode: false })),
  })
  const sellingOptionGroups = [createGroup(['A', 'B', 'C', 'D', 'E']), createGroup(['F'], 'Podrobně o F')]
  const getTicked = () => screen.queryAllByRole('checkbox', { checked: true })
  await openSection(MemoProductServices, { ...detail, sellingOptionGroups })
  expect(screen.getAllByText(/^. za Zdarma$/)).toHaveLength(4)

  await press('A za Zdarma', 'checkbox')
  await press('B za Zdarma', 'checkbox')
  await press('Informace: Podrobně o F')
  expect(screen.getByText('Podmínky')).toBeOnTheScreen()
  expect(getTicked()).toEqual([screen.getByRole('checkbox', { name: 'B za Zdarma' })])

  await openSection(MemoProductServices, { product: { ...detail.product, id: 'another' }, sellingOptionGroups })
  expect(getTicked()).toEqual([])
})

it.each([
  { count: 3, rows: 3, line: undefined },
  { count: 4, rows: 4, line: undefined },
  { count: 5, rows: 3, line: 'Zobrazit další 2 články' },
  { count: 7, rows: 3, line: 'Zobrazit další 4 články' },
  { count: 8, rows: 3, line: 'Zobrazit dalších 5 článků' },
  { count: 20, rows: 3, line: 'Zobrazit dalších 17 článků' },
])('shows $rows of $count articles', async ({ count, rows, line }) => {
  const detail = findDetail('akcni-cena')
  const articles = sample.articles.slice(0, count)
  await openSection(MemoProductArticles, { ...detail, product: { ...detail.product, articles } })
  expect(screen.getAllByRole('button')).toHaveLength(rows + (line ? 1 : 0))
  if (line) {
    await press(line)
    expect(navigation.getCurrentRoute()?.params).toEqual({ articles, productId: detail.product.id })
  }
})

it('reads a group of products when it is shown, and the further ones when they are opened', async () => {
  const detail = findDetail('konfigurace-na-prani')
  const { id } = detail.product
  const products = sample.products.slice(0, 6).map(({ item }) => item)
  const shop = await openSection(
    MemoNextProducts,
    {
      ...detail,
      recommendedGroups: [
        { groupId: null, name: 'Hlavní', type: 'RELATED' },
        { groupId: 'bags', name: 'Batohy', type: 'RELATED' },
        { groupId: null, name: 'Bez skupiny', type: 'RELATED_AUTOMATIC_IMPORTED' },
      ],
    },
    {
      [`GET 1.0/products/${id}/recommended/related`]: { body: products },
      'GET 1.0/products/related/bags': { body: { items: products }, delay: 1000 },
    },
  )
  const getReads = () => shop.calls.map(({ name }) => name).filter((name) => name.includes('related'))
  expect(products.filter(({ name }) => screen.queryByText(name))).toEqual(products.slice(0, 4))

  await press('Další produkty a příslušenství')
  expect(screen.queryByText('Bez skupiny')).toBeNull()
  expect(getReads()).toHaveLength(1)
  await press('Batohy')
  expect(screen.getByText('Probíhá načítání...')).toBeOnTheScreen()
  await pass(1000)
  const getTiles = () => screen.getAllByText(products[5]?.name ?? '')
  expect(getTiles()).toHaveLength(1)
  expect(getReads()).toHaveLength(2)

  // What has been read stays in sight while it is read again.
  await act(async () => void reread(CACHED_API.RELATED_DOCUMENT_GROUP_PRODUCTS))
  await pass(500)
  expect(getReads()).toHaveLength(3)
  expect(getTiles()).toHaveLength(1)
  await pass(1000)
})

it('says when accessories cannot be read, and asks for them again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const detail = findDetail('konfigurace-na-prani')
  const [accessory] = sample.products.map(({ item }) => item)
  let answer: object = { status: 404 }
  await openSection(
    MemoNextProducts,
    { ...detail, recommendedGroups: [{ groupId: null, name: 'Hlavní', type: 'RELATED' }] },
    { [`GET 1.0/products/${detail.product.id}/recommended/related`]: () => answer },
  )
  expect(screen.getByText('Příslušenství se nepodařilo načíst.')).toBeOnTheScreen()

  answer = { body: [accessory] }
  await press('Opakovat')
  expect(screen.getByText(accessory?.name ?? '')).toBeOnTheScreen()
})

it.each([true, false])('compares with better products only when the shop wants it: %s', async (isEnabled) => {
  const detail = findDetail('akcni-cena')
  const { id } = detail.product
  const shop = await openSection(MemoProductDetailDescriptionAndTechSpec, detail, {
    'GET 1.0/configuration': { body: { 'webConfigurationBean.featureComparisonEnabled': isEnabled } },
    [`GET 1.0/products/${id}/featureComparison`]: {
      body: { productFeatureComparisons: [{ shortProduct: { id }, parameters: [] }] },
    },
  })
  expect(shop.count(`GET 1.0/products/${id}/featureComparison`)).toBe(isEnabled ? 1 : 0)
  expect(!!screen.queryByText('Lepší produkty na dosah')).toBe(isEnabled)
})

it('copies the code of a discount, and shows none that saves nothing', async () => {
  const detail = findDetail('slevovy-kod')
  await openSection(MemoProductDetailDiscount, detail)
  await press(new RegExp(`${detail.product.instantDiscount?.code}`))
  expect(toast.show).toHaveBeenCalledWith(POPUP.copyInstantDiscountCode, 'SHORT')

  const instantDiscount = { code: 'NIC', nominalValue: 0 }
  await openSection(MemoProductDetailDiscount, { ...detail, product: { ...detail.product, instantDiscount } })
  expect(screen.queryByText(/Extra sleva/)).toBeNull()
})

it('opens the products and articles that come as gifts', async () => {
  const detail = findDetail('darky')
  const [gift] = detail.product.relatedProducts ?? []
  const [article] = detail.product.virtualHooks ?? []
  await openSection(MemoProductDetailGifts, detail)
  await press(gift?.name ?? '')
  expect(navigation.getCurrentRoute()?.params).toMatchObject({ item: gift })

  await act(async () => navigation.goBack())
  await press(article?.title ?? '')
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'RootTabNavigator',
    params: { screen: 'PlimTab', params: { screen: 'ArticleDetailWithId', params: { id: article?.articleId } } },
  })
})
