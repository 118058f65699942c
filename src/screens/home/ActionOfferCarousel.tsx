import { FlatList, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TimeLimitedOfferBanner } from '@/api/records/home'
import type { ProductListItem } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { IconAlarmClock } from '@/components/icons/icons'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { useFrame } from '@/platform/frame/frame'
import { useAddToCart } from '@/shop/cart/useAddToCart'
import { CountdownAvailability, useCountdown, useCountdownAvailability } from '@/shop/offers/countdown'
import { getProducts } from '@/shop/product/getProducts'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { MemoPrice } from '@/shop/product/ProductPrice'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { border, colors, gap } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'

const TITLES: Partial<Record<string, string>> = {
  DAILY: 'Pouze dnes!',
  WEEKEND: 'Tento víkend!',
  WEEKLY: 'Tento týden!',
}

const padZeroAtStart = (value: number) => String(value).padStart(2, '0')

type OfferTimes = Pick<TimeLimitedOfferBanner, 'validFrom' | 'validTo'>

const TimeBox = ({ value, unit, isOver }: { value: string; unit: string; isOver: boolean }) => (
  <View accessible style={[styles.timeBox, isOver && styles.timeBoxOver]}>
    <Typography bold white center size={15} height={18}>
      {value}
    </Typography>
    <Typography white center small height={13}>
      {unit}
    </Typography>
  </View>
)

/** Apart from the products, because it is drawn again each second. */
const ActionCarouselTopSection = ({ title, validTo, validFrom }: OfferTimes & { title?: string }) => {
  const { time } = useCountdown(validTo, validFrom, true)
  const { days = 0, hours = 0, minutes = 0, seconds = 0 } = time ?? {}
  const isOver = days + hours + minutes + seconds === 0
  const write = isOver ? String : padZeroAtStart

  return (
    <View style={styles.top}>
      <IconAlarmClock size={20} color={colors.white} />
      <Typography bold white header role="heading" style={styles.title}>
        {isOver ? 'Vyprodáno' : title}
      </Typography>
      {(isOver || days > 0) && <TimeBox value={write(days)} unit="dnů" isOver={isOver} />}
      <TimeBox value={write(hours)} unit="hodin" isOver={isOver} />
      <TimeBox value={write(minutes)} unit="minuty" isOver={isOver} />
      {!isOver && days === 0 && <TimeBox value={write(seconds)} unit="sekund" isOver={isOver} />}
    </View>
  )
}

const AddButton = ({ id, normalPrice }: ProductListItem) => {
  const { onAddPress, variant } = useAddToCart(id, normalPrice)
  return (
    <Button variant={variant} onPress={onAddPress}>
      {variant === 'SUCCESS' ? 'V košíku' : 'Přidat do košíku'}
    </Button>
  )
}

type ActionCarouselSingleItemProps = { product: ProductListItem; isRunning: boolean; width: number }

const ActionCarouselSingleItem = ({ product, isRunning, width }: ActionCarouselSingleItemProps) => {
  const openProduct = useOpenProduct()
  const table = useColors()
  const isDark = useTheme() === 'DARK'
  const { name, thumbUrl, category, normalPrice, actionPrice, sellingState, availability } = product
  const isOnSale = sellingState === 'SALEABLE' && isRunning

  return (
    <View style={[styles.tile, { width }]}>
      <View
        style={[
          styles.card,
          { backgroundColor: table['background-HeaderStyle'] },
          !isOnSale && (isDark ? styles.dimmedDark : styles.dimmed),
        ]}
      >
        <Pressable role="link" onPress={() => openProduct(product)} style={styles.product} testID="testIDOfferTile">
          <ProductPicture uri={thumbUrl} width={95} height={95} style={styles.picture} />
          <View style={styles.texts}>
            <Typography caption numberOfLines={1}>
              {category}
            </Typography>
            <Typography h3 link numberOfLines={2}>
              {name}
            </Typography>
            <MemoPrice
              normalPrice={normalPrice}
              actionPrice={actionPrice}
              sellingState={sellingState}
              style={styles.price}
            />
            <Typography
              small
              semibold
              numberOfLines={1}
              color={table[isOnSale ? 'text-availability-positive' : 'text-quinary']}
            >
              {availability}
            </Typography>
          </View>
        </Pressable>
        {isOnSale ? (
          <AddButton {...product} />
        ) : (
          <Button variant="DISABLED" status="SECONDARY" style={{ backgroundColor: table['button-sell'] }}>
            Vyprodáno
          </Button>
        )}
      </View>
    </View>
  )
}

type ActionOfferCarouselProps = OfferTimes & { title?: string; data: ProductListItem[] }

/** The products of one offer under its countdown. It comes by itself when the offer starts, and stays when it has ended. */
export const ActionOfferCarousel = ({ title, data, validTo, validFrom }: ActionOfferCarouselProps) => {
  const availability = useCountdownAvailability(validTo, validFrom, true)
  const table = useColors()
  // The next product peeks in at the right.
  const tileWidth = 0.85 * useFrame().width
  const isRunning = availability === CountdownAvailability.IS_ACTIVE
  const ground = isRunning ? 'background-homepage-carousel-saleable' : 'background-homepage-carousel-non-saleable'
  const products = getProducts(data)

  if (products.length === 0 || !(isRunning || availability === CountdownAvailability.WAS_ACTIVE)) {
    return null
  }
  return (
    <View style={[styles.carousel, { backgroundColor: table[ground], borderColor: table['background-primary'] }]}>
      <ActionCarouselTopSection title={title} validTo={validTo} validFrom={validFrom} />
      <FlatList
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        decelerationRate="normal"
        snapToInterval={tileWidth}
        initialNumToRender={2}
        maxToRenderPerBatch={1}
        onEndReachedThreshold={1}
        // In a browser, a covered row has no size. A virtualised one would start at its beginning again afterwards.
        disableVirtualization
        data={products}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ActionCarouselSingleItem product={item} isRunning={isRunning} width={tileWidth} />}
      />
    </View>
  )
}

export const MemoActionOfferCarouselContainer = ({ data }: { data?: TimeLimitedOfferBanner[] }) =>
  getRecords(data).map(({ department, type, limitedOfferItems, validTo, validFrom }) => (
    <RecordBoundary key={department}>
      <ActionOfferCarousel title={TITLES[type]} data={limitedOfferItems} validTo={validTo} validFrom={validFrom} />
    </RecordBoundary>
  ))

const styles = StyleSheet.create({
  carousel: { width: '100%', borderTopWidth: gap.gap12, paddingBottom: gap.gap16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: gap.gap4, padding: gap.gap12 },
  title: { flex: 1, marginLeft: gap.gap4 },
  timeBox: {
    width: 40,
    height: 40,
    justifyContent: 'center',
    borderRadius: border.radiusMedium,
    backgroundColor: colors.red,
  },
  timeBoxOver: { backgroundColor: colors.grayDarken3 },
  tile: { paddingLeft: gap.gap12 },
  card: { borderRadius: border.radiusLarge, padding: gap.gap12 },
  dimmed: { opacity: 0.9 },
  dimmedDark: { opacity: 0.85 },
  product: { flexDirection: 'row', marginBottom: gap.gap12 },
  picture: { width: 100, height: 100, borderRadius: border.radiusLarge },
  texts: { flex: 1, height: 100, justifyContent: 'space-between', marginLeft: gap.gap12 },
  price: { justifyContent: 'flex-start' },
})
