import type { ProductDetailResponse } from '@/api/records/productDetail'
import { addTickedServices } from '@/shop/cart/sellingOptions'
import { useAddToCart } from '@/shop/cart/useAddToCart'
import { useChosenVanillaItems } from './configuration'

/** Adds the product as it stands on its page: with its parts and the ticked services. */
export const useAddChosen = (detail: ProductDetailResponse) => {
  const { id, normalPrice } = detail.product
  const { chosenVanillaItems, isOwnChoice } = useChosenVanillaItems()
  const partIds = chosenVanillaItems.map(({ stockItemId }) => stockItemId)
  // Only parts that the customer has chosen here may change a set in the basket: the page may not have read the basket
  // yet.
  const ownChoice = isOwnChoice ? chosenVanillaItems : undefined
  return useAddToCart(id, normalPrice, partIds, ownChoice, () => addTickedServices(detail))
}
