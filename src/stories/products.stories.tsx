import { type ComponentProps, type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { CategoryNode } from '@/api/records/category'
import type { ProductListItem } from '@/api/records/product'
import { ButtonVariant } from '@/components/buttons/Button'
import { CheckBox } from '@/components/inputs/CheckBox'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { prepareFakeData } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { useFrame } from '@/platform/frame/frame'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { ProductCarousel } from '@/screens/basket/preBasket/ProductCarousel'
import { type InfoProductsLineProps, MemoInfoProductsLine } from '@/screens/catalogue/listing/InfoProductsLine'
import { CategoryDetail } from '@/screens/catalogue/menu/CategoryDetail'
import { PRODUCT_REVIEWS_SORT } from '@/screens/community/reviews/reviews'
import { RecommendedProductTile } from '@/screens/detail/sections/parts/RecommendedProductTile'
import {
  MemoBigCategoryItem,
  MemoCategoryItem,
  MemoSmallCategoryItem,
  MemoSmallCategoryItemWithCount,
} from '@/shop/category/CategoryItem'
import { RedMenu } from '@/shop/category/RedMenu'
import { MemoInfoBar } from '@/shop/product/InfoBar'
import { InlineProductTile } from '@/shop/product/InlineProductTile'
import { ProductItemSkeletonShape } from '@/shop/product/ProductItemSkeletonShape'
import { ProductPrice } from '@/shop/product/ProductPrice'
import { MemoProductTileContent, PurchaseWithPointsTile } from '@/shop/product/ProductTile'
import { MemoRatingStars, RatingStars } from '@/shop/product/RatingStars'
import { MemoSearchButton } from '@/shop/search/SearchButton'
import { SortBadge } from '@/shop/search/SortBadge'
import { useIsBlackFridayLocalActive, useSetBlackFriday } from '@/state/customer/webConfigHooks'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { CatalogueCenterView, CatalogueView, Wide } from './frames'
import { FakeProduct, FakeProduct2, fakeRealProducts } from './records'
import type { StoryGroup } from './registry'

const CATEGORY: CategoryNode = {
  id: 'id',
  name: 'Some category',
  type: 'category',
  imgUrl: `${BUILD_SETTINGS.imageHost}/laptop-seda-1-4/obrazek`,
  active: true,
  productCount: 1,
  parentId: 'parent id',
  externalId: 'external id',
  seoTitle: 'Some title',
}

const createNode = (
  id: string,
  name: string,
  icon: string,
  externalId: string,
  items: CategoryNode[] = [],
): CategoryNode => ({
  id,
  parentId: 'koren',
  externalId,
  name,
  type: 'category',
  productCount: 0,
  imgUrl: `${BUILD_SETTINGS.imageHost}/obrazek/ikona/${icon}.svg`,
  active: true,
  items,
})

const SUBCATEGORIES = [
  createNode('telefony', 'Mobilní telefony', 'phone', 'mobilni-telefony'),
  createNode('prislusenstvi', 'Příslušenství k telefonům', 'phoneCase', 'prislusenstvi-k-mobilum'),
  createNode('tablety', 'Tablety', 'tablet', ''),
  createNode('obaly', 'Příslušenství k tabletům', 'phoneCase', 'prislusenstvi-k-mobilum'),
]
const TREE = [
  createNode('elektronika', 'Elektronika', 'laptop', '', [
    createNode('mobily', 'Mobily a tablety', 'phone', 'mobily-a-navigace'),
    createNode('pocitace', 'Počítače a notebooky', 'laptop', 'pocitace-a-notebooky'),
    createNode('komponenty', 'Komponenty', 'processor', 'komponenty'),
    createNode('tv', 'TV, audio a foto', 'tv', 'tv-a-elektronika'),
    createNode('doplnky', 'Příslušenství k počítači', 'keyboard', ''),
  ]),
  createNode('vanoce', 'RYX Vánoce', 'offer', '', [createNode('darky', 'Vánoční dárky', 'offer', '')]),
  createNode('smart', 'RYX Smart', 'bulb', '', [createNode('hodinky', 'Chytré hodinky', 'phone', 'chytre-hodinky')]),
]

const Padded = ({ children }: { children: ReactNode }) => <View style={{ padding: 15 }}>{children}</View>

const LABELS = ['NEWS', 'ALMOST_NEW', 'BAZAAR', 'RYX', 'INSTANT_DISCOUNT', 'PRICE', 'UNPACKED']

const LINES: Partial<InfoProductsLineProps>[] = [
  { maxProductsCount: 10 },
  {},
  { onFilterPress: noop },
  { withTileSwitchVariant: true },
  { onFilterPress: noop, withTileSwitchVariant: true },
  { withTileSwitchVariant: true, style: { backgroundColor: '#10A5F5' } },
]

const Inline = (props: Partial<ComponentProps<typeof InlineProductTile>>) => {
  const { id, name, thumbUrl, normalPrice, availability, sellingState } = FakeProduct2
  return (
    <InlineProductTile
      id={id}
      name={name}
      uri={thumbUrl}
      normalPrice={normalPrice}
      availability={availability}
      sellingState={sellingState}
      actionTypes={[]}
      onPress={noop}
      {...props}
    />
  )
}

const reportProduct = (id: string) => Popup.show(`Clicked on product ${id}`)

const PRICES = {
  'Normal price': { normalPrice: 10000 },
  'Action price': { normalPrice: 10000, actionPrice: 9999 },
  'Action price with 10% sale': { normalPrice: 10000, actionPrice: 9000, sale: '10%' },
}

const Label = ({ children }: { children: string }) => (
  <Typography style={{ backgroundColor: useColors()['background-secondary'] }}>{children}</Typography>
)

const Prices = ({ horizontal }: { horizontal: boolean }) => (
  <View>
    {Object.entries(PRICES).map(([label, price]) => (
      <View key={label}>
        <Label>{label}</Label>
        <ProductPrice {...price} horizontal={horizontal} />
      </View>
    ))}
  </View>
)

type TileProps = Partial<ComponentProps<typeof MemoProductTileContent>>

const Tile = ({ product, ...props }: TileProps & { product: ProductListItem }) => (
  <View style={styles.tile}>
    <MemoProductTileContent
      {...product}
      uri={product.thumbUrl}
      limitedOffer={product.timeLimitedOffer}
      style={styles.wide}
      {...props}
    />
  </View>
)

/** Two rows of two tiles, the second one bordered. */
const Tiles = (props: TileProps) => (
  <View>
    {[false, true].map((bordered) => (
      <View key={String(bordered)} style={styles.tiles}>
        <Tile product={FakeProduct} bordered={bordered} {...props} />
        <Tile product={FakeProduct2} bordered={bordered} {...props} />
      </View>
    ))}
  </View>
)

const ADDING = { variant: ButtonVariant.NORMAL, onAddPress: prepareFakeData(undefined) }

const BlackFriday = () => {
  const isActive = useIsBlackFridayLocalActive()
  const setIsActive = useSetBlackFriday()
  const [now] = useState(Date.now)
  const offer = { ...ADDING, bordered: true, limitedOffer: true }
  return (
    <View>
      <View style={styles.row}>
        <CheckBox checked={isActive} onPress={() => setIsActive(!isActive)} label="Black friday enabled" />
        <Typography> Black friday enabled</Typography>
      </View>
      <View style={styles.tiles}>
        <Tile product={FakeProduct} {...offer} saleableTo={now} />
        <Tile product={FakeProduct2} {...offer} saleableTo={now + 4 * TimeUtils.hour} />
      </View>
      <View style={styles.tiles}>
        <Tile product={FakeProduct} {...offer} saleableTo={now + 5 * 24 * TimeUtils.hour} />
        <Tile
          product={FakeProduct}
          {...offer}
          saleableFrom={now + 11 * TimeUtils.second}
          saleableTo={now + 15 * TimeUtils.minute}
        />
      </View>
    </View>
  )
}

const PointsTile = ({ isInRyxClub }: { isInRyxClub?: boolean }) => {
  const [, , , product] = fakeRealProducts
  return (
    product && (
      <PurchaseWithPointsTile
        name={product.name}
        uri={product.thumbUrl}
        normalPrice={product.normalPrice}
        ratingsCount={product.ratingsCount}
        averageRatingInPercent={product.averageRatingInPercent}
        availability={product.availability}
        price={6000}
        bonusPoints={100}
        isInRyxClub={isInRyxClub}
        onPress={() => Popup.show('Button pressed')}
      />
    )
  )
}

const Skeleton = () => {
  const { width } = useFrame()
  return (
    <View style={{ width, height: 588 }}>
      <ProductItemSkeletonShape x={0} y={0} width={width / 2 - 20} />
    </View>
  )
}

const STARS = {
  'totalPercent 33': { totalPercent: 33 },
  renderWhiteSpaceIfEmpty: { renderWhiteSpaceIfEmpty: true },
  'totalPercent 100': { totalPercent: 100 },
  'totalPercent 0': { totalPercent: 0 },
  'totalPercent 22, containerStyle': {
    totalPercent: 22,
    containerStyle: { justifyContent: 'center', marginVertical: 30 },
  },
} as const

const WholeStars = (props: Omit<ComponentProps<typeof RatingStars>, 'totalPercent'>) => (
  <View>
    <RatingStars totalPercent={100} {...props} />
    <RatingStars totalPercent={50} {...props} />
  </View>
)

export const productStories: StoryGroup[] = [
  {
    title: 'BigCategoryItem',
    frame: CatalogueCenterView,
    stories: { default: () => <MemoBigCategoryItem name={CATEGORY.name} imgUrl={CATEGORY.imgUrl} /> },
  },
  {
    title: 'CategoryItem',
    frame: CatalogueCenterView,
    stories: {
      default: () => <MemoCategoryItem {...CATEGORY} onPress={() => Popup.show('Clicked on button.')} />,
      'only small': () => <MemoCategoryItem {...CATEGORY} onlySmall onPress={() => Popup.show('Clicked on button.')} />,
    },
  },
  {
    title: 'SmallCategoryItem',
    frame: CatalogueCenterView,
    stories: {
      default: () => <MemoSmallCategoryItem type="category" />,
      'with children': () => (
        <MemoSmallCategoryItem type="category">
          <Typography>Some text.</Typography>
        </MemoSmallCategoryItem>
      ),
    },
  },
  {
    title: 'SmallCategoryItemWithCount',
    frame: CatalogueCenterView,
    stories: { default: () => <MemoSmallCategoryItemWithCount name={CATEGORY.name} type={CATEGORY.type} /> },
  },
  {
    title: 'InfoBar',
    frame: CatalogueView,
    stories: {
      default: () => (
        <View>
          {LABELS.map((actionType) => (
            <Padded key={actionType}>
              <MemoInfoBar actionType={actionType} />
            </Padded>
          ))}
        </View>
      ),
    },
  },
  {
    title: 'InfoProductsLine',
    frame: CatalogueView,
    stories: {
      default: () => (
        <ViewWithBackground>
          {LINES.map((line, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
            <Padded key={index}>
              <MemoInfoProductsLine productsCount={10} maxProductsCount={20} onSortPress={noop} {...line} />
            </Padded>
          ))}
        </ViewWithBackground>
      ),
    },
  },
  {
    title: 'InlineProductTile',
    frame: CatalogueView,
    stories: {
      withOneActionType: () => <Inline actionTypes={['RYX']} />,
      withMoreActionTypes: () => <Inline actionTypes={['RYX', 'NEWS', 'BAZAAR', 'UNPACKED']} />,
      withoutDiscount: () => <Inline />,
      withDiscount: () => <Inline actionPrice={FakeProduct2.actionPrice} />,
      withPoints: () => (
        <Inline
          averageRatingInPercent={FakeProduct2.averageRatingInPercent}
          ratingsCount={FakeProduct2.ratingsCount}
          bonusPoints={FakeProduct2.priceInfo.priceWithPoints?.priceInPoints ?? undefined}
        />
      ),
      withDescription: () => (
        <Inline
          pricePerMeasureUnit={FakeProduct2.pricePerMeasureUnit}
          shortDescription="Pevná a pružná struna na výtisky, které musí něco vydržet. Snadno se tiskne, nekroutí se a barvu si drží i na slunci. Cívka se hodí do všech běžných tiskáren."
        />
      ),
    },
  },
  {
    title: 'ProductCarousel',
    frame: CatalogueView,
    stories: {
      default: () => (
        <ScrollView>
          <ProductCarousel
            title="Carousel"
            products={fakeRealProducts}
            onAddProduct={async () => {}}
            onProductPress={({ id }) => reportProduct(id)}
          />
          <ProductCarousel
            title="Carousel with added product"
            products={fakeRealProducts}
            addedProductsIds={fakeRealProducts.slice(0, 1).map(({ id }) => id)}
            onAddProduct={async () => {}}
            onProductPress={({ id }) => reportProduct(id)}
          />
        </ScrollView>
      ),
    },
  },
  {
    title: 'RecommendedProductTile',
    frame: CatalogueCenterView,
    stories: { default: () => <RecommendedProductTile product={FakeProduct2} /> },
  },
  { title: 'ProductItemSkeletonShape', frame: CatalogueCenterView, stories: { default: Skeleton } },
  {
    title: 'ProductPrice',
    frame: CatalogueView,
    stories: { vertical: () => <Prices horizontal={false} />, horizontal: () => <Prices horizontal /> },
  },
  {
    title: 'ProductTile',
    frame: CatalogueView,
    stories: {
      basic: () => <Tiles />,
      'with button': () => <Tiles {...ADDING} />,
      'black friday': BlackFriday,
    },
  },
  {
    title: 'PurchaseWithPointsTile',
    frame: CatalogueView,
    stories: { default: () => <PointsTile />, isInRyxClub: () => <PointsTile isInRyxClub /> },
  },
  {
    title: 'RatingStars',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <View>
          {Object.entries(STARS).map(([label, props]) => (
            <View key={label}>
              <Typography>{label}</Typography>
              <MemoRatingStars {...props} />
            </View>
          ))}
        </View>
      ),
    },
  },
  {
    title: 'RatingStarsForHistogram',
    frame: CatalogueCenterView,
    stories: {
      default: () => <WholeStars totalRatings={100} showPercent />,
      'without showing total percent': () => <WholeStars totalRatings={100} />,
      'without total ratings': () => <WholeStars showPercent />,
    },
  },
  {
    title: 'CategoryDetail',
    frame: CatalogueView,
    isUnnamed: true,
    stories: {
      'category detail': () => (
        <CategoryDetail categoryTitle="Mobily a tablety" items={SUBCATEGORIES} onItemPress={noop} onArrowPress={noop} />
      ),
    },
  },
  {
    title: 'RedMenu',
    frame: CatalogueView,
    isUnnamed: true,
    stories: {
      'Red menu': () => <RedMenu topCategoryItems={TREE} isBannerVisible={false} onLowerCategoryPress={noop} />,
    },
  },
  {
    title: 'SortBadge',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <SortBadge sorts={PRODUCT_REVIEWS_SORT} setSorts={() => Popup.show('Show some text')} withHorizontalPadding />
        </Wide>
      ),
      'without horizontal padding': () => (
        <Wide>
          <SortBadge sorts={PRODUCT_REVIEWS_SORT} setSorts={() => Popup.show('Show some text')} />
        </Wide>
      ),
    },
  },
  {
    title: 'SearchButton',
    frame: CatalogueCenterView,
    stories: { default: () => <MemoSearchButton onPress={() => Popup.show('Click on button')} /> },
  },
]

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tiles: { flexDirection: 'row', gap: gap.gap8, marginBottom: gap.gap8 },
  tile: { flex: 1, minWidth: 0 },
  wide: { width: '100%' },
})
