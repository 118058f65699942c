import type { ProductDetailResponse } from '@/api/records/productDetail'
import { addTickedServices } from '@/shop/cart/sellingOptions'
import { useAddToCart } from '@/shop/cart/useAddToCart'
import { useChosenVanillaItems } from './configuration'

/** Adds the product as it stands on its page: with its parts and the ticked services. */
export const useAddChosen = (detail: ProductDetailResponse) => {
  const { id, normalPrice } = detail.product
  const { chosenVanillaItems, isOwnChoice } = useChosenVanillaItems()
  const partIds = chosenVanillaItems.map(({ stockItemId }) => stockItemId)
  // The page may not know yet of the set in the basket, which only the customer himself changes.
  const ownChoice = isOwnChoice ? chosenVanillaItems : undefined
  return useAddToCart(id, normalPrice, partIds, ownChoice, () => addTickedServices(detail))
}
