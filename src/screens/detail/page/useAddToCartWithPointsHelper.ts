import type { ProductDetailResponse } from '@/api/records/productDetail'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { usePurchaseWithPoints } from '@/shop/cart/useCartChanges'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useChosenVanillaItems } from './configuration'
import { useMustBeSignInModal } from './MustBeSignInModal'
import { useAddChosen } from './useAddChosen'
import { getExtraPriceDiff } from './vanillaItems'

/** Adds the product and pays for it partly with loyalty points, which only a signed-in customer has. */
export const useAddToCartWithPointsHelper = (detail: ProductDetailResponse) => {
  const { product, recommendedGroups } = detail
  const { id, name, normalPrice, actionPrice, thumbUrl, priceInfo } = product
  const openAbove = useOpenAbove()
  const isLoggedIn = useIsLoggedIn()
  const { open: askToSignIn } = useMustBeSignInModal()
  const { chosenVanillaItems } = useChosenVanillaItems()
  const { onAddPress } = useAddChosen(detail)
  const switchToPoints = usePurchaseWithPoints()

  const { run: purchaseWithPoints } = useSingleRun(async () => {
    const added = await onAddPress()
    if (added?.status !== PromiseStatus.SUCCESS) {
      return
    }
    // The next page must name the price that the customer will really pay.
    const switched = await switchToPoints(id, true)
    openAbove('PreBasketPage', {
      id,
      name,
      uri: thumbUrl,
      normalPrice,
      actionPrice,
      groups: recommendedGroups,
      extraPriceDiff: getExtraPriceDiff(chosenVanillaItems, product.vanillaData),
      priceWithPoints: priceInfo?.priceWithPoints,
      showPriceWithPoints: switched.status === PromiseStatus.SUCCESS,
    })
  })

  return { purchaseWithPoints: isLoggedIn ? purchaseWithPoints : askToSignIn }
}
