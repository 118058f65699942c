import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type {
  PriceHistoryPoint,
  ProductDetailProduct,
  ProductDetailResponse,
  RecommendedGroup,
  VanillaGroup,
} from '@/api/records/productDetail'
import type { ItemPrice, SellingOptionGroup } from '@/api/records/sellingOption'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { useFrame } from '@/platform/frame/frame'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import {
  ChosenProvider,
  ChosenVanillaItemsProvider,
  RequestConfigurationProvider,
  RequestProvider,
} from '@/screens/detail/page/configuration'
import { MemoProductDetailPriceAndCta } from '@/screens/detail/page/MemoBottomPrice'
import {
  MemoProductFullPrice,
  ProductHistoryPrice,
  ProductPriceAndAvailability,
  PurchaseWithPoints,
} from '@/screens/detail/page/MemoProductPriceAndAvailability'
import { MemoMustBeSignInModal, MustBeSignInModalProvider } from '@/screens/detail/page/MustBeSignInModal'
import { ProductDetail } from '@/screens/detail/page/ProductDetail'
import { ProductPriceLevel } from '@/screens/detail/page/ProductPriceLevel'
import { MemoAppleConfigurationOptions } from '@/screens/detail/sections/MemoAppleConfigurationOptions'
import { MemoImageSlider } from '@/screens/detail/sections/MemoImageSlider'
import { ProductDetailRecommendedGroups } from '@/screens/detail/sections/MemoNextProducts'
import { MemoProductActionTypeBars } from '@/screens/detail/sections/MemoProductActionTypeBars'
import { BonusProducts } from '@/screens/detail/sections/MemoProductDetailGifts'
import { ProductServices } from '@/screens/detail/sections/MemoProductServices'
import { MemoProductVanillaData } from '@/screens/detail/sections/MemoProductVanillaData'
import { MemoBetterStockItem } from '@/screens/detail/sections/parts/BetterStockContainer'
import { ProductDetailDiscussion } from '@/screens/detail/sections/parts/ProductDetailDiscussion'
import { ProductDetailSection } from '@/screens/detail/sections/parts/ProductDetailSection'
import {
  AppleConfiguratorForm,
  FinishedAppleConfigurator,
} from '@/screens/detail/subpages/AppleConfiguratorInquiryPage'
import { ProductPriceHistory } from '@/screens/detail/subpages/priceHistory/ProductPriceHistoryPage'
import { MemoLastVisitedProducts } from '@/shop/product/LastVisitedProducts'
import { CatalogueCenterView, CatalogueScrollView, CatalogueView, stretched, Wide } from './frames'
import { configurationGroupMock, FakeProduct, fakeFullProduct } from './records'
import type { StoryGroup } from './registry'

const PRODUCT: ProductDetailProduct = {
  ...fakeFullProduct,
  manufacturerName: 'RYX Gaming',
  defaultCategory: { path: [] },
  reviewRestriction: 'ALLOW',
  discussionRestriction: 'ALLOW',
}

const EU_PRODUCT = { ...PRODUCT, priceLevel: 'EU' }

const createDetail = (changes: Partial<ProductDetailProduct> = {}): ProductDetailResponse => ({
  product: { ...PRODUCT, ...changes },
})

/** What the parts of a product's page find around them there. */
const OnPage = ({ children }: { children: ReactNode }) => (
  <RequestConfigurationProvider productId={PRODUCT.id}>
    <ChosenVanillaItemsProvider>
      <MustBeSignInModalProvider>
        {children}
        <MemoMustBeSignInModal id={PRODUCT.id} />
      </MustBeSignInModalProvider>
    </ChosenVanillaItemsProvider>
  </RequestConfigurationProvider>
)

const CONFIGURED = { isRequested: true, configurationList: configurationGroupMock, onChangeConfiguration: noop }

const GIFTS = [
  {
    id: '1',
    title: 'Předplatné her na měsíc',
    source: require('../../assets/img/ryxLogoCategory.png'),
    onPress: () => Popup.show('Pressed on PS plus'),
  },
  {
    id: '2',
    title: 'Časopis o sportu a počítačích',
    source: { uri: `${BUILD_SETTINGS.imageHost}/laptop-seda-1-4/obrazek` },
    onPress: () => Popup.show('Pressed on Sport & Computer magazine'),
  },
  { id: '3', title: 'Bez obrázku', onPress: () => Popup.show('Pressed on "Bez obrázku"') },
  { id: '4', title: 'Bez obrázku a bez odkazu' },
]

const createVanillaGroup = (
  groupId: string,
  title: string,
  prices: number[],
  preselected: number,
  order: number,
): VanillaGroup => ({
  groupId,
  title,
  pictureUrl: `${BUILD_SETTINGS.imageHost}/obrazek/ikona/${order === 1 ? 'ssd' : 'memory'}.svg`,
  entityAttributeDescriptorId: order,
  storage: order === 1,
  items: prices.map((price, index) => ({
    stockItemId: `${groupId}-${index + 1}`,
    title: `${title} ${index + 1}`,
    description: '',
    price,
    preselectedItem: index === preselected,
    removeSelectionItem: false,
  })),
})
const VANILLA = {
  price: 100,
  vanillaGroup: [createVanillaGroup('G1', 'Disk', [10, 20], 0, 1), createVanillaGroup('G2', 'Paměť', [0, 5, 30], 1, 2)],
}
const CHOSEN = {
  isOwnChoice: false,
  chosenVanillaItems: [
    { groupId: 'G1', stockItemId: 'G1-1' },
    { groupId: 'G2', stockItemId: 'G2-3' },
  ],
  setChosenVanillaItem: noop,
}

const BUY_MODE: SellingOptionGroup = {
  id: '1',
  label: 'Způsob nákupu',
  description: 'Ke zboží si můžete přikoupit delší záruku.',
  type: 'BUY_MODE',
  options: [{ id: '205', label: 'Prodloužená záruka na 1 rok', chosen: false, chosenReducedMode: false }],
}

const RECOMMENDED: RecommendedGroup[] = [
  { groupId: 'herni-sluchatka', name: 'Herní sluchátka', type: 'DOCUMENT_GROUP' },
  { groupId: 'klavesnice', name: 'Ostatní také koupili', type: 'RELATED_AUTOMATIC_IMPORTED' },
  {
    groupId: 'mysi',
    name: 'Podložky pod myš, opěrky zápěstí, držáky kabelů a další drobnosti, které z obyčejného stolu udělají místo, od kterého se vám nebude chtít vstát',
    type: 'DOCUMENT_GROUP',
  },
  { groupId: 'gamepady', name: 'Mohlo by se hodit', type: 'RELATED' },
]

const createPrice = (inclVat: number, exclVat = inclVat): ItemPrice => ({
  priceInMoneyInclVat: inclVat,
  priceInMoneyExclVat: exclVat,
  priceInPoints: 0,
  fullPriceInclVat: inclVat,
  fullPriceExclVat: exclVat,
})

const createService = (
  [id, type, icon]: [id: string, type: string, icon: string],
  label: string,
  [optionId, optionLabel, shortLabel]: [id: string, label: string, shortLabel?: string],
  price: ItemPrice,
): SellingOptionGroup => ({
  id,
  label,
  description: 'Postaráme se o všechno za vás.',
  articleId: `clanek-${id}`,
  icon,
  type,
  options: [
    {
      id: optionId,
      label: optionLabel,
      shortLabel,
      recommend: false,
      displayVariant: 'NORMAL',
      chosen: false,
      price,
      disabled: false,
      chosenReducedMode: false,
      disabledReducedPrice: false,
    },
  ],
  articleHtml: `<p><strong>${label}</strong> platí ve všech prodejnách. Stačí číslo objednávky.</p>`,
  articleTitle: label,
})
const SERVICES = [
  createService(
    ['extended-warranty', 'EXTENDED_WARRANTY', 'ico-extended-warranty'],
    'Prodloužená záruka',
    ['205', 'Prodloužená záruka na 1 rok', '1 rok'],
    createPrice(1463.1998),
  ),
  createService(
    ['damage-theft', 'DAMAGE_THEFT', 'ico-damage-theft'],
    'Pojištění proti rozbití a krádeži',
    ['451', 'Pojištění proti rozbití a krádeži na 1 rok', '1 rok'],
    createPrice(1463.1998),
  ),
  createService(
    ['power-on-and-basic-device-configuration', 'POWER_ON_AND_BASIC_DEVICE_CONFIGURATION', 'ico-start'],
    'První spuštění',
    ['802', 'První spuštění a nastavení'],
    createPrice(349, 288.4298),
  ),
]

const HISTORY: PriceHistoryPoint[] = [
  { price: 12999, time: String(new Date(2023, 2, 28).getTime()) },
  { price: 12995, time: String(new Date(2023, 3, 11).getTime()) },
  { price: 12999, time: String(new Date(2023, 3, 24).getTime()) },
  { price: 12990, time: String(new Date(2023, 4, 9).getTime()) },
  { price: 11990, time: String(new Date(2023, 4, 22).getTime()) },
  { price: 11990, time: String(new Date(2023, 5, 5).getTime()) },
]

const BetterStock = () => {
  const { width } = useFrame()
  return (
    <ViewWithBackground>
      <MemoBetterStockItem
        index={0}
        width={(width / 5) * 2}
        shortProduct={{ ...FakeProduct, ratingsCount: 5, averageRatingInPercent: 70 }}
        parameters={[{ name: 'Výdrž baterie', value: '20 hodin', comparison: 0 }]}
        onPress={() => Popup.show('Press')}
      />
    </ViewWithBackground>
  )
}

const Finished = () => {
  const { goBack } = useNavigation()
  return <FinishedAppleConfigurator uri={PRODUCT.thumbUrl} productName={PRODUCT.name} onBackPress={goBack} />
}

const PLAIN = {
  actionPrice: undefined,
  sale: undefined,
  pricePerMeasureUnit: undefined,
  normalPrice: 1000,
  priceLevel: 'EU',
}
const PANELS: Partial<ProductDetailProduct>[] = [
  { ...PLAIN, sale: '10 %', actionPrice: 900, pricePerMeasureUnit: '10 Kč/Kg' },
  { ...PLAIN, pricePerMeasureUnit: '10 Kč/Kg' },
  PLAIN,
  { ...PLAIN, priceLevel: 'VIP', sellingState: 'PREORDER_KNOWN_PRICE' },
  { ...PLAIN, sellingState: 'ENDED' },
  { ...PLAIN, sellingState: 'LONG_TERM_UNAVAILABLE' },
]

const { id, name, thumbUrl, priceLevel, normalPrice, actionPrice, pricePerMeasureUnit } = PRODUCT

export const detailStories: StoryGroup[] = [
  {
    title: 'AppleConfiguratorOptions',
    frame: CatalogueCenterView,
    style: stretched,
    stories: {
      normal: () => (
        <RequestProvider
          value={{
            isRequested: false,
            configurationList: null,
            onChangeConfiguration: ({ displayStyle }) =>
              Popup.show(displayStyle === 'PRODUCT' ? 'otevřít produkt' : 'poslat poptávku'),
          }}
        >
          <MemoAppleConfigurationOptions detail={createDetail({ configurationGroup: configurationGroupMock })} />
        </RequestProvider>
      ),
    },
  },
  { title: 'BetterStockItem', frame: CatalogueView, style: stretched, stories: { default: BetterStock } },
  {
    title: 'BonusProducts',
    frame: CatalogueView,
    style: stretched,
    stories: { basic: () => <BonusProducts data={GIFTS} /> },
  },
  {
    title: 'ImageSlider',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <View style={styles.wide}>
          <MemoImageSlider detail={createDetail({ detailPhotos: fakeFullProduct.detailPhotos?.slice(0, 4) })} />
        </View>
      ),
    },
  },
  {
    title: 'ProductActionTypeBars',
    frame: CatalogueView,
    stories: {
      default: () => (
        <MemoProductActionTypeBars detail={createDetail({ actionTypes: ['BAZAAR', 'ALMOST_NEW', 'RYX'] })} />
      ),
    },
  },
  {
    title: 'ProductFullPrice',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <MemoProductFullPrice
          priceLevel={priceLevel}
          normalPrice={normalPrice}
          actionPrice={actionPrice}
          pricePerMeasureUnit={pricePerMeasureUnit}
        />
      ),
    },
  },
  {
    title: 'ProductHistoryPrice',
    frame: CatalogueCenterView,
    stories: { default: () => <ProductHistoryPrice productId={id} name={name} /> },
  },
  {
    title: 'ProductPriceAndAvailability',
    frame: CatalogueCenterView,
    stories: {
      full: () => (
        <RequestProvider value={{ ...CONFIGURED, isRequested: false }}>
          <Wide>
            <ProductPriceAndAvailability product={EU_PRODUCT} purchaseWithPoints={noop} />
          </Wide>
        </RequestProvider>
      ),
      'with on request configuration': () => (
        <RequestProvider value={CONFIGURED}>
          <ProductPriceAndAvailability product={EU_PRODUCT} purchaseWithPoints={noop} />
        </RequestProvider>
      ),
    },
  },
  {
    title: 'ProductPriceLevel',
    frame: CatalogueCenterView,
    stories: {
      VIP: () => <ProductPriceLevel priceLevel={priceLevel} />,
      empty: () => <ProductPriceLevel />,
      EU: () => <ProductPriceLevel priceLevel="EU" />,
    },
  },
  {
    title: 'ProductVanillaData',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <ChosenProvider value={CHOSEN}>
          <Wide>
            <MemoProductVanillaData detail={createDetail({ vanillaData: VANILLA })} />
          </Wide>
        </ChosenProvider>
      ),
    },
  },
  {
    title: 'ProductDetail',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <OnPage>
          <View style={styles.page}>
            <ProductDetail
              isPreview={false}
              lastVisitedProducts={
                <MemoLastVisitedProducts titleGapLeft items={[fakeFullProduct]} carouselStyle={styles.carousel} />
              }
              detail={{
                ...createDetail({ priceLevel: 'EU' }),
                sellingOptionGroups: [BUY_MODE],
                recommendedGroups: [{ groupId: '1', name: 'Mohlo by se hodit', type: 'RELATED' }],
              }}
            />
          </View>
        </OnPage>
      ),
    },
  },
  {
    title: 'ProductDetailDiscussion',
    frame: CatalogueView,
    stories: {
      default: () => (
        <View style={styles.tiles}>
          {[0, 1, 2, 3, 4, 5, 6, 7].map((count) => (
            <View key={count} style={styles.tile}>
              <ProductDetailDiscussion count={count} onPress={noop} />
            </View>
          ))}
        </View>
      ),
    },
  },
  {
    title: 'ProductDetailPriceAndCta',
    frame: CatalogueView,
    stories: {
      default: () => (
        <OnPage>
          {PANELS.map((changes, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the panels never change
            <View key={index} style={styles.panel}>
              <MemoProductDetailPriceAndCta detail={createDetail(changes)} isPreview={false} isBlackFriday={false} />
            </View>
          ))}
        </OnPage>
      ),
    },
  },
  {
    title: 'ProductDetailRecommendedGroups',
    frame: CatalogueView,
    stories: { default: () => <ProductDetailRecommendedGroups groupsData={RECOMMENDED} /> },
  },
  {
    title: 'ProductDetailSection',
    frame: CatalogueView,
    stories: {
      default: () => (
        <View>
          <ProductDetailSection title="Nadpis 1. sekce">
            <Typography>Text první sekce.</Typography>
          </ProductDetailSection>
          <ProductDetailSection title="Nadpis 2. sekce" />
          <ProductDetailSection>
            <Typography>Text sekce bez nadpisu.</Typography>
          </ProductDetailSection>
        </View>
      ),
    },
  },
  {
    title: 'ProductServices',
    frame: CatalogueView,
    isUnnamed: true,
    stories: {
      'Product services': () => (
        <ProductServices
          groups={SERVICES}
          productId={id}
          onServicesSelected={(optionId) => Popup.show(`Selected ${JSON.stringify(optionId)}`)}
        />
      ),
    },
  },
  {
    title: 'PurchaseWithPoints',
    frame: CatalogueView,
    stories: {
      default: () => (
        <PurchaseWithPoints
          priceInPoints={200}
          priceInMoneyInclVat={3000}
          onPress={() => Popup.show('Button pressed')}
        />
      ),
    },
  },
  {
    title: 'AppleConfiguratorForm',
    frame: CatalogueView,
    stories: {
      default: () => (
        <AppleConfiguratorForm
          uri={thumbUrl}
          productName={name}
          configuration={configurationGroupMock}
          initialPropValues={{ email: '', phone: '' }}
          onSubmit={async () => Popup.show('Button pressed')}
        />
      ),
    },
  },
  {
    title: 'FinishedAppleConfigurator',
    frame: CatalogueView,
    stories: { default: Finished },
  },
  {
    title: 'ProductPriceHistory',
    frame: CatalogueScrollView,
    stories: {
      'empty object': () => (
        <ProductPriceHistory
          productName={FakeProduct.name}
          data={{ allTimeDataList: HISTORY, lastMonthDataList: [] }}
        />
      ),
      null: () => (
        <ProductPriceHistory
          productName={FakeProduct.name}
          data={{ allTimeDataList: HISTORY, lastMonthDataList: null }}
        />
      ),
    },
  },
]

const styles = StyleSheet.create({
  wide: { width: '100%' },
  page: { flex: 1, width: '100%' },
  carousel: { paddingHorizontal: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '50%', padding: 4 },
  panel: { marginBottom: 16 },
})
