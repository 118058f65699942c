import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { FlatList, RefreshControl, StyleSheet } from 'react-native'
import type { CartItem, CartRecord } from '@/api/records/cart'
import { Empty, EmptyBasketIcon } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import { beginCheckout, logRemoveFromBasketInfo, logViewCartInfo } from '@/core/analyticsEvents'
import { isDefined } from '@/core/presence'
import { useLasting } from '@/core/useLasting'
import type { ScreenProps } from '@/navigation/routes'
import { areAllProductSaleableInApp, onlyDiscountFilter, onlyProductsFilter } from '@/shop/cart/cartLines'
import { useSellingOptionsSelect } from '@/shop/cart/sellingOptions'
import { usePurchaseWithPoints } from '@/shop/cart/useCartChanges'
import { gap, sizes } from '@/theme/tokens'
import { BasketItemContainer } from './BasketItemContainer'
import { CartBonusAssemblyService } from './CartBonusAssemblyService'
import { Countdown } from './Countdown'
import { getCartPurchaseInfo } from './cartAnalytics'
import { PaymentInfoButton } from './PaymentInfoButton'
import { ProductSale, transformCartItemToVouchers } from './ProductSale'
import { PointsLeft, useHandlePointsLeft } from './points'
import { useCartCountdownTime } from './useCartCountdownTime'
import { type LocalCart, useLocalCart } from './useLocalCart'

/** Only a longer reading hides the total: the basket is read so often that it would flicker. */
const QUICK_READING = 300

type Navigation = ScreenProps<'RootBasket'>['navigation']

const useViewReport = (cart?: CartRecord) => {
  const isFocused = useIsFocused()

  useEffect(() => {
    if (isFocused && cart) {
      void logViewCartInfo(getCartPurchaseInfo(cart))
    }
  }, [isFocused, cart])
}

type BasketContentProps = { cart: CartRecord; localCart: LocalCart; navigation: Navigation }

const BasketContent = ({ cart, localCart, navigation }: BasketContentProps) => {
  const { cartRead, increment, decrement, replace, refresh, isRefreshing, isUpdating, isPossiblyEmpty } = localCart
  const { remove: removeLine } = localCart
  const { items: lines = [], summaryPriceIncludingDiscount: summary, vanillaAssemblyCount } = cart
  const { countdownTime, isTimedOut } = useCartCountdownTime(cart)
  const { pointsLeft, sumPointsUsed, shouldShowPointsLeft } = useHandlePointsLeft(summary?.priceInPoints)
  const isReading = useLasting(cartRead.isValidating, QUICK_READING)
  const handlePurchaseWithPoints = usePurchaseWithPoints()
  const selectOption = useSellingOptionsSelect()

  // `remove` reads the basket from here at the press. If it depended on the basket itself, each answer would draw every
  // row again.
  const shownCart = useRef(cart)
  useEffect(() => {
    shownCart.current = cart
  }, [cart])

  const remove = (productId: string) => {
    removeLine(productId)
    void logRemoveFromBasketInfo(getCartPurchaseInfo(shownCart.current))
  }

  const openCheckout = () => {
    void beginCheckout(getCartPurchaseInfo(cart))
    navigation.navigate('RootBasketPayAndPlace')
  }

  return (
    <>
      <FlatList
        // Rows below the screen are drawn a few at a time and then stay. So scrolling draws nothing, and a row with an
        // open dialog is never removed.
        initialNumToRender={4}
        maxToRenderPerBatch={2}
        windowSize={1000}
        data={lines.filter((line) => onlyProductsFilter(line) && line.count > 0)}
        keyExtractor={getKey}
        renderItem={({ item }) => (
          <BasketItemContainer
            line={item}
            remove={remove}
            replace={replace}
            increment={increment}
            decrement={decrement}
            isRefreshing={isRefreshing}
            handlePurchaseWithPoints={handlePurchaseWithPoints}
            selectOption={selectOption}
            isTimedOut={isTimedOut}
          />
        )}
        ListHeaderComponent={
          countdownTime ? (
            <Countdown
              initialTime={countdownTime}
              isTimedOut={isTimedOut}
              isRefreshing={isRefreshing}
              refreshCart={refresh}
            />
          ) : undefined
        }
        ListFooterComponent={
          <>
            <CartBonusAssemblyService {...cart} count={vanillaAssemblyCount} />
            {!(isPossiblyEmpty && isUpdating) && (
              <ProductSale
                data={lines.filter(onlyDiscountFilter).flatMap((line) => transformCartItemToVouchers(line) ?? [])}
                openProductSaleForm={() => navigation.navigate('RootBasketSale')}
                removeDiscountVoucher={removeLine}
              />
            )}
            {shouldShowPointsLeft && isDefined(sumPointsUsed) && isDefined(pointsLeft) && (
              <PointsLeft pointsUsed={sumPointsUsed} pointsLeft={pointsLeft} />
            )}
          </>
        }
        refreshControl={<RefreshControl refreshing={false} onRefresh={() => void cartRead.mutate()} />}
        contentContainerStyle={styles.content}
        testID="testIDBasketScrollView"
      />
      <PaymentInfoButton
        isLoading={isRefreshing || isReading}
        isTimedOut={isTimedOut}
        pricePoints={summary?.priceInPoints}
        priceIncludingDiscount={summary?.priceInMoney?.priceInclVat}
        isAllSaleable={areAllProductSaleableInApp(lines)}
        timeLimitedOfferInvalid={lines.some(({ timeLimitedOfferInvalid }) => timeLimitedOfferInvalid)}
        onActionButtonPress={openCheckout}
      />
    </>
  )
}

const getKey = ({ product }: CartItem) => product.id

export const Basket = ({ navigation }: ScreenProps<'RootBasket'>) => {
  const localCart = useLocalCart()
  const { data: cart } = localCart.cartRead
  useViewReport(cart)

  if (cart && !cart.items?.some(({ count }) => count > 0)) {
    return <Empty title="Začněte nakupovat" icon={EmptyBasketIcon} action="home" />
  }
  return (
    <PageContainer swr={localCart.cartRead} fullscreen scrollable={false} animate={false}>
      {cart && <BasketContent cart={cart} localCart={localCart} navigation={navigation} />}
    </PageContainer>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12 },
})
