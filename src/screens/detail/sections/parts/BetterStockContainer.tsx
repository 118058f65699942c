import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ProductFeatureComparison } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { ProductPrice } from '@/shop/product/ProductPrice'
import { useProductsBetterStockProducts } from '@/shop/product/productData'
import { MemoRatingStars } from '@/shop/product/RatingStars'
import { useReturnToProduct } from '@/shop/product/useOpenProduct'
import { border, colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ProductDetailSection } from './ProductDetailSection'

const IMAGE_HEIGHT = 120

type MemoBetterStockItemProps = ProductFeatureComparison & { index: number; width: number; onPress: () => void }

/** One column: a product with its parameters, level with those of its neighbours. */
export const MemoBetterStockItem = ({ shortProduct, parameters, index, width, onPress }: MemoBetterStockItemProps) => {
  const table = useColors()
  const { name, thumbUrl, normalPrice, actionPrice, ratingsCount, averageRatingInPercent } = shortProduct

  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={{ width, backgroundColor: table[index % 2 === 0 ? 'background-tertiary' : 'background-primary'] }}
    >
      <View style={styles.picture}>
        <ImageWithLoader source={{ uri: thumbUrl }} height={IMAGE_HEIGHT} />
        {index === 0 && (
          <View style={styles.badge}>
            <Typography small white>
              Právě prohlížený produkt
            </Typography>
          </View>
        )}
      </View>
      <View style={styles.summary}>
        <MemoRatingStars
          totalPercent={averageRatingInPercent}
          count={ratingsCount}
          renderWhiteSpaceIfEmpty={!averageRatingInPercent}
        />
        <View style={styles.name}>
          <Typography h3 bold color={table['text-secondary']} numberOfLines={2}>
            {name}
          </Typography>
        </View>
        <ProductPrice horizontal normalPrice={normalPrice} actionPrice={actionPrice} style={styles.price} />
      </View>
      {getRecords(parameters).map((parameter) => (
        <View key={parameter.name} style={[styles.parameter, { borderColor: table['background-hr'] }]}>
          <Typography caption numberOfLines={1} color={table['text-params']}>
            {parameter.name}
          </Typography>
          <Typography
            caption
            numberOfLines={1}
            bold={Math.abs(parameter.comparison) === 1}
            green={parameter.comparison === 1}
            red={parameter.comparison === -1}
            style={styles.value}
          >
            {parameter.value}
          </Typography>
        </View>
      ))}
    </Pressable>
  )
}

/** The product beside better ones that are in stock, two columns in view. */
export const BetterStockContainer = ({ productId }: { productId: string }) => {
  const returnToProduct = useReturnToProduct()
  const [width, setWidth] = useState(0)
  const columns = getRecords(useProductsBetterStockProducts(productId).data?.productFeatureComparisons)

  return (
    columns.length > 0 && (
      <ProductDetailSection title="Lepší produkty na dosah">
        {/* In a browser a covered page has no width. Collapsing then would move all that stands below. */}
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}>
          {width > 0 && (
            <FlatList
              horizontal
              // A browser knows no interval and stops at each column instead.
              pagingEnabled
              snapToInterval={width / 2}
              bounces={false}
              decelerationRate="normal"
              showsHorizontalScrollIndicator={false}
              data={columns}
              keyExtractor={({ shortProduct }) => shortProduct.id}
              renderItem={({ item, index }) => (
                <MemoBetterStockItem
                  {...item}
                  index={index}
                  width={width / 2}
                  onPress={() => returnToProduct(item.shortProduct)}
                />
              )}
            />
          )}
        </View>
      </ProductDetailSection>
    )
  )
}

const styles = StyleSheet.create({
  picture: { paddingVertical: gap.gap8, backgroundColor: colors.white },
  badge: {
    position: 'absolute',
    top: gap.gap8,
    alignSelf: 'center',
    paddingHorizontal: gap.gap8,
    paddingVertical: gap.gap2,
    borderRadius: border.radiusMedium,
    backgroundColor: colors.navy,
  },
  summary: { padding: gap.gap8 },
  name: { height: 60, justifyContent: 'center' },
  // There is room for an old price below the new one.
  price: { minHeight: 46 },
  parameter: { borderTopWidth: 1, padding: gap.gap8 },
  value: { minHeight: 19 },
})
