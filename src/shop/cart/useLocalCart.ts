import { useSyncExternalStore } from 'react'
import type { CartItem } from '@/api/records/cart'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'
import { CART_ITEM_CHANGER, type CartChange } from './cartChanges'
import { getCartProductsCount } from './cartLines'
import { useCart } from './useCart'
import { useCartWriter } from './useCartWriter'

/** The basket whose counts change at the touch of a button. The shop hears of them a second later. */
export const useLocalCart = () => {
  const cartRead = useCart()
  const setOrderNote = useSetOrderNote()
  const writer = useCartWriter()
  const isRefreshing = useSyncExternalStore(writer.subscribe, writer.isBusy)

  const change = (press: CartChange) => {
    const cart = writer.change(press)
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
    refresh: writer.renew,
    /** For the order: sends what waits, and says whether the shop knows of every press. */
    settle: writer.settle,
    /** A change or a renewal is on its way. */
    isRefreshing,
    isPossiblyEmpty: !getCartProductsCount(cartRead.data?.items),
    isUpdating: isRefreshing || cartRead.isValidating,
  }
}
