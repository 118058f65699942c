import { useNavigation } from '@react-navigation/native'
import type { ProductDetailResponse } from '@/api/records/productDetail'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddToCart } from '@/shop/cart/useAddToCart'
import { usePurchaseWithPoints } from '@/shop/cart/useCartChanges'

/** Adds the product and pays for it partly with loyalty points. */
export const useAddToCartWithPointsHelper = ({ product, recommendedGroups }: ProductDetailResponse) => {
  const { id, name, normalPrice, actionPrice, thumbUrl, priceInfo } = product
  const navigation = useNavigation()
  const { onAddPress } = useAddToCart(id, name, normalPrice)
  const switchToPoints = usePurchaseWithPoints()

  const { run: purchaseWithPoints } = useSingleRun(async () => {
    const added = await onAddPress()
    if (added?.status !== PromiseStatus.SUCCESS) {
      return
    }
    // The next page must name the price that the customer will really pay.
    const switched = await switchToPoints(id, true)
    if (switched.status === PromiseStatus.FAIL) {
      Popup.show(switched.error)
    }
    if (navigation.isFocused()) {
      navigation.navigate('PreBasketPage', {
        id,
        name,
        uri: thumbUrl,
        normalPrice,
        actionPrice,
        groups: recommendedGroups,
        priceWithPoints: priceInfo?.priceWithPoints,
        showPriceWithPoints: switched.status === PromiseStatus.SUCCESS,
      })
    }
  })

  return { purchaseWithPoints }
}
