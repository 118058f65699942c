import type { CartItem } from '@/api/records/cart'
import { BasketItem } from '@/shop/cart/item/BasketItem'
import type { ConfirmOption } from '@/shop/cart/item/SellingOptionGroupModal'
import type { useSellingOptionsSelect } from '@/shop/cart/sellingOptions'
import { getPriceAdvanced } from '@/shop/product/price'
import type { LocalCart } from './useLocalCart'

export const getCartItemMoneyInfo = ({ count, prices }: CartItem) => ({
  quantity: count,
  fullPrice: getPriceAdvanced({ price: prices?.totalPrice?.priceInMoneyInclVat }),
  unitPrice: getPriceAdvanced({ price: prices?.unitPrice?.priceInMoneyInclVat }),
})

type BasketItemContainerProps = Pick<LocalCart, 'replace' | 'increment' | 'decrement' | 'isRefreshing'> & {
  line: CartItem
  remove: (productId: string) => void
  handlePurchaseWithPoints: (productId: string, reducedPrice: boolean) => unknown
  selectOption: ReturnType<typeof useSellingOptionsSelect>
  isTimedOut: boolean
}

/** A line of the server's basket as a row. */
export const BasketItemContainer = ({
  line,
  remove,
  replace,
  increment,
  decrement,
  isRefreshing,
  handlePurchaseWithPoints,
  selectOption,
  isTimedOut,
}: BasketItemContainerProps) => {
  const { product, prices, hooks, sellingOptionGroups, salableWithinMobileApp, timeLimitedOfferInvalid } = line
  const isPointsChecked = !!prices?.reducedPriceMode

  const confirmOption: ConfirmOption = async (sellingOptionId, reducedMode) =>
    sellingOptionId
      ? selectOption({ sellingOptionId, reducedMode, stockItemId: product.id })
      : { ok: false, error: 'Nebyla zvolena žádná služba' }

  return (
    <BasketItem
      product={product}
      moneyInfo={getCartItemMoneyInfo(line)}
      infoText={product.availability}
      remove={() => remove(product.id)}
      increment={() => increment(product.id)}
      decrement={() => decrement(product.id)}
      replace={product.linkedProductId ? () => replace(line) : undefined}
      // Only lines with a button to exchange the product show this. The others need not be drawn again for it.
      isRefreshing={isRefreshing && !!product.linkedProductId}
      withBottomMargin
      isSaleableWithinMobileApp={salableWithinMobileApp}
      hooks={hooks}
      sellingOptions={sellingOptionGroups && { data: sellingOptionGroups, onConfirm: confirmOption }}
      isPointsChecked={isPointsChecked}
      handlePurchaseWithPoints={() => void handlePurchaseWithPoints(product.id, !isPointsChecked)}
      showPurchaseWithPoints
      isTimedOut={isTimedOut}
      timeLimitedOfferInvalid={timeLimitedOfferInvalid}
    />
  )
}
