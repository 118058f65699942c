import { useSyncExternalStore } from 'react'
import type { CartItem } from '@/api/records/cart'
import { CART_ITEM_CHANGER, type CartChange } from '@/shop/cart/cartChanges'
import { getCartProductsCount } from '@/shop/cart/cartLines'
import { cartWriter } from '@/shop/cart/cartWriter'
import { useCart } from '@/shop/cart/useCart'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'
import { useStore } from '@/state/store/useStore'

/** The basket whose counts change at the touch of a button. The shop hears of them a second later. */
export const useLocalCart = () => {
  const cartRead = useCart()
  const setOrderNote = useSetOrderNote()
  const keepReservation = useStore((state) => state.cart.keepReservation)
  const isRefreshing = useSyncExternalStore(cartWriter.subscribe, cartWriter.isBusy)

  const change = (press: CartChange) => {
    const cart = cartWriter.change(press)
    if (cart && !getCartProductsCount(cart.items)) {
      setOrderNote('', '')
    }
  }

  return {
    cartRead,
    increment: (productId: string) => change({ productId, changer: CART_ITEM_CHANGER.INC }),
    decrement: (productId: string) => change({ productId, changer: CART_ITEM_CHANGER.DEC }),
    remove: (productId: string) => change({ productId, changer: CART_ITEM_CHANGER.NUL }),
    /** Exchanges a sold-out offer for the same goods at the standard price. */
    replace: (line: CartItem) =>
      change({ productId: line.product.linkedProductId ?? '', changer: CART_ITEM_CHANGER.NOOP, replaced: line }),
    /** Makes the shop hold the goods for longer. */
    refresh: () => cartWriter.renew().then(keepReservation),
    /** A change or a renewal is on its way. */
    isRefreshing,
    isPossiblyEmpty: !getCartProductsCount(cartRead.data?.items),
    isUpdating: isRefreshing || cartRead.isValidating,
  }
}

export type LocalCart = ReturnType<typeof useLocalCart>
