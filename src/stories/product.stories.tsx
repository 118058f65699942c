import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { ButtonVariant } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { ActionTileCarousel, BigActionTile } from '@/shop/offers/saleTiles'
import { useAvailabilityColor } from '@/shop/product/availability'
import { HeartCircle } from '@/shop/product/HeartCircle'
import { MESSAGE, MemoInfoBar } from '@/shop/product/InfoBar'
import { InlineProductTile } from '@/shop/product/InlineProductTile'
import { MemoLastVisitedProducts } from '@/shop/product/MemoLastVisitedProducts'
import { ProductCarousel } from '@/shop/product/ProductCarousel'
import { ProductItemSkeletonShape } from '@/shop/product/ProductItemSkeletonShape'
import { ProductPrice } from '@/shop/product/ProductPrice'
import { MemoProductTileContainer, MemoProductTileContent, PurchaseWithPointsTile } from '@/shop/product/ProductTile'
import { MemoRatingStars, RatingStars } from '@/shop/product/RatingStars'
import { MemoInfoBarBlackFriday } from '@/shop/product/TypeBonus'
import { colors, gap } from '@/theme/tokens'
import { createSampleShop } from '../../fixtures/createSampleShop'
import { drawPicture } from '../../fixtures/pictures/drawPicture'
import type { Stories } from './registry'

const NOW = Date.now()
const shop = createSampleShop({ now: NOW, pictureHost: '' })

/** Draws the picture here: a story has no shop that could send it. */
const toDataUrl = (path: string) => path && `data:image/svg+xml,${encodeURIComponent(drawPicture(path) ?? '')}`

const find = (matches: (product: ProductListItem) => boolean): ProductListItem => {
  const product = shop.products.find(({ item }) => matches(item))
  if (!product) {
    throw new Error('The sample shop has no such product')
  }
  return { ...product.item, thumbUrl: toDataUrl(product.item.thumbUrl) }
}

const CASES = {
  ordinary: find((item) => !item.actionPrice && item.actionTypes.length === 0 && item.ratingsCount > 9),
  reduced: find((item) => !!item.actionPrice && item.actionTypes.includes('PRICE') && item.name.length > 60),
  unrated: find((item) => item.ratingsCount === 0 && item.actionTypes.includes('NEWS')),
  unavailable: find((item) => item.sellingState === 'NOT_SALEABLE'),
  preorder: find((item) => item.actionTypes.includes('PREORDER')),
  byWeight: find((item) => !!item.pricePerMeasureUnit && !!item.actionPrice),
  used: find((item) => item.actionTypes.includes('BAZAAR')),
  withoutPicture: find((item) => item.thumbUrl === ''),
}
const PRODUCTS = Object.values(CASES)

const Grid = ({ children }: { children: ReactNode[] }) => (
  <View style={styles.grid}>
    {children.map((child, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change
      <View key={index} style={styles.cell}>
        {child}
      </View>
    ))}
  </View>
)

const Availability = ({ text }: { text: string }) => <Typography color={useAvailabilityColor(text)}>{text}</Typography>

const withPoints = { priceInMoneyInclVat: 9990, priceInMoneyExclVat: 8256, priceInPoints: 1200 }

const SALES = ['Právě zlevněno', 'RYX doporučuje', 'Novinky', 'Rozbalené a použité zboží', 'Doprava zdarma'].map(
  (name) => ({
    id: name,
    name,
    onPress: noop,
  }),
)

export const stories: Stories = {
  'tiles in two columns': () => (
    <Grid>
      {PRODUCTS.map((product, index) => (
        <MemoProductTileContainer key={product.id} product={product} index={index} bordered withHeart />
      ))}
    </Grid>
  ),
  'tiles in one column': () => (
    <View>
      {PRODUCTS.map(({ thumbUrl, ...product }) => (
        <InlineProductTile key={product.id} {...product} uri={thumbUrl} />
      ))}
      <InlineProductTile
        {...CASES.ordinary}
        uri={CASES.ordinary.thumbUrl}
        bonusPoints={120}
        actionTypes={Object.keys(MESSAGE)}
        shortDescription="Krátký popis produktu pod celým řádkem."
      />
    </View>
  ),
  'tiles with a price in points': () => (
    <Grid>
      {[withPoints.priceInPoints, null].map((points) => (
        <PurchaseWithPointsTile
          {...CASES.reduced}
          key={points}
          uri={CASES.reduced.thumbUrl}
          price={withPoints.priceInMoneyInclVat}
          bonusPoints={points}
          isInRyxClub={points !== null}
        />
      ))}
    </Grid>
  ),
  'tiles with a button': () => (
    <View style={styles.wrapping}>
      {[ButtonVariant.NORMAL, ButtonVariant.LOADING, ButtonVariant.SUCCESS].map((variant) => (
        <MemoProductTileContent
          key={variant}
          {...CASES.reduced}
          uri={CASES.reduced.thumbUrl}
          variant={variant}
          onAddPress={noop}
          bordered
          style={null}
        />
      ))}
    </View>
  ),
  'product rows': () => (
    <View>
      <ProductCarousel
        title="Doporučujeme dokoupit"
        products={PRODUCTS}
        onAddProduct={async () => {}}
        onProductPress={noop}
        addedProductsIds={[CASES.reduced.id]}
      />
      <MemoLastVisitedProducts items={PRODUCTS} />
    </View>
  ),
  'price of the product page': () => (
    <View style={styles.column}>
      <ProductPrice normalPrice={12990} />
      <ProductPrice normalPrice={12990} actionPrice={10990} sale="15%" />
      <ProductPrice normalPrice={12990} actionPrice={10990} horizontal priceText="399 Kč/kg" />
      <ProductPrice normalPrice={12990} priceWithPoints={withPoints} showPriceWithPoints horizontal />
      <View style={styles.night}>
        <ProductPrice normalPrice={12990} actionPrice={10990} sale="15%" bfTheme />
      </View>
    </View>
  ),
  availability: () => (
    <View>
      <Availability text="Skladem 5 a více kusů" />
      <Availability text="Není skladem" />
      <Availability text="Na vyžádání" />
    </View>
  ),
  stars: () => (
    <View>
      <MemoRatingStars totalPercent={87} count={214} />
      <MemoRatingStars totalPercent={87} infoText="PERCENT" />
      <MemoRatingStars totalPercent={0} isInProductDetail />
      <RatingStars totalPercent={93} totalRatings={12} showPercent />
    </View>
  ),
  labels: () => (
    <View style={styles.wrapping}>
      {Object.keys(MESSAGE).map((type) => (
        <MemoInfoBar key={type} actionType={type} style={styles.label} />
      ))}
      <MemoInfoBarBlackFriday style={styles.night} limitOffer timeOfferSalableTo={NOW + 2 * TimeUtils.hour} />
    </View>
  ),
  heart: () => (
    <View style={styles.heart}>
      <HeartCircle id={CASES.ordinary.id} />
    </View>
  ),
  sales: () => (
    <View>
      <ActionTileCarousel data={SALES} />
      <BigActionTile data={SALES} />
    </View>
  ),
  'tiles while they load': () => (
    <View style={styles.skeleton}>
      <ProductItemSkeletonShape x={0} y={0} width={175} />
      <ProductItemSkeletonShape x={184} y={0} width={175} />
    </View>
  ),
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%' },
  column: { gap: gap.gap16 },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: gap.gap8 },
  label: { paddingHorizontal: gap.gap8, paddingVertical: gap.gap2 },
  night: { padding: gap.gap8, backgroundColor: colors.black },
  heart: { width: 44, height: 44 },
  skeleton: { height: 260 },
})
