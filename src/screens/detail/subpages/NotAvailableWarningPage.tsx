import { FlatList, StyleSheet, View } from 'react-native'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { WarningBox } from '@/components/notices/boxes'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { PromiseStatus } from '@/core/results'
import type { ScreenProps } from '@/navigation/routes'
import { addTickedServices } from '@/shop/cart/sellingOptions'
import { useAddToCart } from '@/shop/cart/useAddToCart'
import { getProducts } from '@/shop/product/getProducts'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { getShownPrices } from '@/shop/product/price'
import { useProductsData, useProductsDataAlternatives } from '@/shop/product/productData'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { RecommendedProductTile } from '../sections/parts/RecommendedProductTile'

const PADDING = { horizontal: gap.gap12, top: gap.gap12, bottom: gap.gap24 }

/** Stands between the customer and a product that is not in stock: nobody knows when it will be. */
export const NotAvailableWarningPage = ({ route, navigation }: ScreenProps<'NotAvailableWarningPage'>) => {
  const { id, name, uri, normalPrice, actionPrice } = route.params
  const detail = useProductsData(id).data
  const { onAddPress, variant } = useAddToCart(
    id,
    normalPrice,
    undefined,
    undefined,
    () => detail && addTickedServices(detail),
  )

  const buyAnyway = async () => {
    const result = await onAddPress()
    if (result?.status === PromiseStatus.SUCCESS && navigation.isFocused()) {
      navigation.replace('PreBasketPage', { id, name, uri, normalPrice, actionPrice })
    }
  }

  return (
    <Template fullscreen padding={PADDING}>
      <View style={styles.page}>
        <View>
          <Typography header semibold role="heading" marginBottom={gap.gap12}>
            Toto zboží není skladem
          </Typography>
          <Warning {...route.params} />
        </View>
        <Alternatives productId={id} />
        <View>
          <Button
            onPress={buyAnyway}
            variant={variant === ButtonVariant.LOADING ? variant : ButtonVariant.NORMAL}
            style={styles.buy}
          >
            Přesto chci zakoupit
          </Button>
          <Button status="OUTLINED" onPress={navigation.goBack}>
            Vyberu si jiné zboží
          </Button>
        </View>
      </View>
    </Template>
  )
}

type WarningProps = ScreenProps<'NotAvailableWarningPage'>['route']['params']

const Warning = ({ uri, name, availability, ...product }: WarningProps) => {
  const table = useColors()
  return (
    <View style={[styles.box, { borderColor: table['border-tertiary'] }]}>
      <View style={styles.product}>
        <ProductPicture uri={uri} width={74} height={50} />
        <View style={styles.texts}>
          <Typography>{name}</Typography>
          <View style={styles.line}>
            {availability ? (
              <Typography red marginRight={gap.gap8}>
                {availability}
              </Typography>
            ) : null}
            <Typography semibold>{getShownPrices(product).price}</Typography>
          </View>
        </View>
      </View>
      <WarningBox
        text="Zboží není skladem a nejsme schopni říct, kdy bude k dispozici. Nechcete se raději podívat po alternativě?"
        style={{ backgroundColor: table['backgroud-warning-box'] }}
        textStyle={{ color: table['text-discussion-deleted-comment'] }}
      />
    </View>
  )
}

const Alternatives = ({ productId }: { productId: string }) => {
  const products = getProducts(useProductsDataAlternatives(productId).data)
  return products.length > 0 ? (
    <View style={styles.alternatives}>
      <Typography h3 semibold role="heading" marginBottom={gap.gap12}>
        Tyto alternativy můžete mít hned
      </Typography>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        initialNumToRender={3}
        data={products}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RecommendedProductTile product={item} />}
        style={styles.row}
        contentContainerStyle={styles.rowContent}
      />
    </View>
  ) : null
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between' },
  box: { borderWidth: 1, padding: gap.gap12, marginBottom: gap.gap18 },
  product: { flexDirection: 'row', marginBottom: gap.gap16 },
  texts: { flex: 1, marginLeft: 10 },
  line: { flexDirection: 'row', flexWrap: 'wrap', marginTop: gap.gap4 },
  alternatives: { marginBottom: 22 },
  // The tiles scroll to the edges of the screen.
  row: { marginHorizontal: -gap.gap12 },
  rowContent: { paddingHorizontal: gap.gap12 },
  buy: { marginBottom: gap.gap12 },
})
