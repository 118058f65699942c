import { StyleSheet, View } from 'react-native'
import type { CartItemHook, CartProduct } from '@/api/records/cart'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import { Button } from '@/components/buttons/Button'
import { WarningBox } from '@/components/notices/boxes'
import { Stepper } from '@/components/numberInputs/Stepper'
import { Typography } from '@/components/texts/Typography'
import { useAvailabilityColor } from '@/shop/product/availability'
import { hasPoints } from '@/shop/product/price'
import { useReturnToProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { isOfferGone } from '../cartLines'
import { AddedPoints } from './AddedPoints'
import { BasketItemCard, BasketItemHeader } from './BasketItemCard'
import { BasketItemHooks } from './BasketItemHooks'
import { BasketItemSellingOptions } from './BasketItemSellingOptions'
import { PurchaseWithPointsBasket } from './PurchaseWithPointsBasket'
import type { ConfirmOption } from './SellingOptionGroupModal'
import { SoldOutBasketItem } from './SoldOutBasketItem'

export type BasketItemProps = {
  product: Pick<CartProduct, 'id' | 'name' | 'thumbUrl' | 'sellingState' | 'priceInfo'>
  moneyInfo: { quantity: number; fullPrice: string | null; unitPrice?: string | null }
  /** The availability of the line. */
  infoText?: string
  remove: () => void
  increment: () => void
  decrement: () => void
  /** Exchanges a sold-out offer for the same goods at the standard price. */
  replace?: () => void
  isRefreshing?: boolean
  withBottomMargin?: boolean
  isSaleableWithinMobileApp?: boolean
  hooks?: CartItemHook[]
  sellingOptions?: { data: SellingOptionGroup[]; onConfirm: ConfirmOption }
  isPointsChecked?: boolean
  handlePurchaseWithPoints?: () => void
  showPurchaseWithPoints?: boolean
  /** The shop holds the goods no longer. */
  isTimedOut?: boolean
  timeLimitedOfferInvalid?: boolean
}

const LinePrice = ({ product, moneyInfo, isPointsChecked }: BasketItemProps) => {
  const points = product.priceInfo?.priceWithPoints
  return (
    <Typography bold marginTop={gap.gap4}>
      {moneyInfo.fullPrice}
      {isPointsChecked && hasPoints(points) && (
        <AddedPoints caption points={points.priceInPoints * moneyInfo.quantity} />
      )}
    </Typography>
  )
}

/** What can be done with a line while the shop holds its goods. */
const LineControls = ({
  product,
  moneyInfo,
  infoText = '',
  increment,
  decrement,
  hooks,
  sellingOptions,
  isPointsChecked = false,
  handlePurchaseWithPoints,
  showPurchaseWithPoints,
}: BasketItemProps) => {
  const availabilityColor = useAvailabilityColor(infoText)
  const points = product.priceInfo?.priceWithPoints

  return (
    <>
      <View style={styles.count}>
        <Typography caption color={availabilityColor} style={styles.availability}>
          {infoText}
        </Typography>
        <View style={styles.stepper}>
          <Stepper
            value={moneyInfo.quantity}
            name={product.name}
            plus={increment}
            minus={decrement}
            onlyPositiveNumbers
            onlyMinusIfPossible
          />
        </View>
      </View>
      {sellingOptions && (
        <BasketItemSellingOptions sellingOptionGroups={sellingOptions.data} onConfirm={sellingOptions.onConfirm} />
      )}
      {showPurchaseWithPoints && handlePurchaseWithPoints && hasPoints(points) && (
        <PurchaseWithPointsBasket
          price={points.priceInMoneyInclVat}
          points={points.priceInPoints}
          pointsChecked={isPointsChecked}
          onPress={handlePurchaseWithPoints}
        />
      )}
      <BasketItemHooks hooks={hooks} sellingOptions={sellingOptions?.data} />
    </>
  )
}

/** One line of a basket. It changes nothing itself: every press is its owner's business. */
export const BasketItem = (item: BasketItemProps) => {
  const { product, remove, replace, isRefreshing = false, isTimedOut = false, isSaleableWithinMobileApp = true } = item
  const returnToProduct = useReturnToProduct()

  if (replace && isOfferGone(item)) {
    return (
      <SoldOutBasketItem
        replace={replace}
        remove={remove}
        uri={product.thumbUrl}
        name={product.name}
        isRefreshing={isRefreshing}
        withBottomMargin={item.withBottomMargin}
      />
    )
  }
  return (
    <BasketItemCard isFaded={isTimedOut} withBottomMargin={item.withBottomMargin}>
      <BasketItemHeader
        uri={product.thumbUrl}
        name={product.name}
        price={!isTimedOut && <LinePrice {...item} />}
        onPress={() => returnToProduct(product)}
        remove={remove}
      />
      {isSaleableWithinMobileApp ? (
        !isTimedOut && <LineControls {...item} />
      ) : (
        <>
          <WarningBox
            text="Tento produkt lze zakoupit pouze na webu. K dokončení nákupu přes mobilní aplikaci je potřeba jej odebrat."
            style={styles.warning}
            textStyle={styles.warningText}
          />
          <Button status="OUTLINED" onPress={remove}>
            Odebrat z košíku
          </Button>
        </>
      )}
    </BasketItemCard>
  )
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: gap.gap4 },
  availability: { flex: 1 },
  // The plus ends where everything else does; its press area reaches beyond.
  stepper: { marginRight: -18 },
  warning: { marginVertical: gap.gap12 },
  warningText: { fontSize: 13 },
})
