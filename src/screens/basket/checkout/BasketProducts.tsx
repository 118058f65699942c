import { StyleSheet, View } from 'react-native'
import type { CartItem } from '@/api/records/cart'
import { Button, getVariant } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { BlueBox } from '@/components/notices/boxes'
import { Typography } from '@/components/texts/Typography'
import { isOfferGone } from '@/shop/cart/cartLines'
import { BasketItemHooks } from '@/shop/cart/item/BasketItemHooks'
import { OFFER_GONE } from '@/shop/cart/item/SoldOutBasketItem'
import { getPriceAdvanced } from '@/shop/product/price'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { BasketPayAndPlaceItem, ItemContainer } from '../cart/BasketPayAndPlaceItem'
import { useLocalCart } from '../cart/useLocalCart'
import { Section } from './Section'

const Product = ({ line, isTimedOut }: { line: CartItem; isTimedOut?: boolean }) => {
  const titleColor = useColors()['text-secondary']
  const { count, prices } = line
  const { name, thumbUrl, actionPrice, normalPrice, priceInfo } = line.product
  const isSoldOut = isOfferGone(line)

  return (
    <View style={isSoldOut && styles.soldOut}>
      {count > 1 && <Typography semibold right>{`${count}×`}</Typography>}
      {thumbUrl ? (
        <BasketPayAndPlaceItem
          title={name}
          imageUri={thumbUrl}
          subtitle={isSoldOut ? undefined : getPriceAdvanced({ price: actionPrice || normalPrice })}
          usePoints={prices?.reducedPriceMode}
          isTimedOut={isTimedOut}
          titleColor={titleColor}
          points={priceInfo?.priceWithPoints?.priceInPoints}
          betterPrice={priceInfo?.priceWithPoints?.priceInMoneyInclVat}
        />
      ) : null}
    </View>
  )
}

type LineProps = { line: CartItem; onPress: () => void }

const BasketProductWithPrice = ({ line, isTimedOut, onPress }: LineProps & { isTimedOut: boolean }) => (
  <ItemContainer>
    <Pressable role="link" onPress={onPress}>
      <Product line={line} isTimedOut={isTimedOut} />
    </Pressable>
    <BasketItemHooks hooks={line.hooks} sellingOptions={line.sellingOptionGroups} />
  </ItemContainer>
)

const BasketProductWithPriceSoldOut = ({ line, onPress }: LineProps) => {
  const { replace, isRefreshing } = useLocalCart()
  return (
    <ItemContainer>
      <Pressable role="link" onPress={onPress}>
        <Product line={line} />
        <BlueBox text={OFFER_GONE} />
      </Pressable>
      {line.product.linkedProductId && (
        <Button status="OUTLINED" variant={getVariant(isRefreshing, false)} onPress={() => replace(line)}>
          Vyměnit produkt
        </Button>
      )}
    </ItemContainer>
  )
}

export const BasketProducts = ({ lines, isTimedOut }: { lines: CartItem[]; isTimedOut: boolean }) => {
  const openProduct = useOpenProduct()
  return (
    <Section title="Váš košík">
      <View style={styles.lines}>
        {lines.map((line) => {
          const { id } = line.product
          const open = () => openProduct(line.product)
          return isOfferGone(line) ? (
            <BasketProductWithPriceSoldOut key={id} line={line} onPress={open} />
          ) : (
            <BasketProductWithPrice key={id} line={line} isTimedOut={isTimedOut} onPress={open} />
          )
        })}
      </View>
    </Section>
  )
}

const styles = StyleSheet.create({ lines: { gap: gap.gap8 }, soldOut: { opacity: 0.5 } })
