import { useEffect, useSyncExternalStore } from 'react'
import { CART_API } from '@/data/cart'
import { useSharedData } from '@/data/useApi'
import { navigationRef } from '@/navigation/openNestedRoute'
import { alert } from '@/platform/dialogs/alert'
import { useCartWriter } from '@/shop/cart/useCartWriter'
import { useForgetOrder, useIsOrderUnanswered } from '@/state/order/orderNoteHooks'
import { useIsLoggedIn } from '@/state/session/authHooks'

const TITLE = 'Vaši objednávku máme'
const MESSAGE = 'Spojení se přerušilo, ale objednávka k nám dorazila v pořádku. Neposílejte ji prosím znovu.'

/**
 * The answer to an order can be lost: no signal, a server that falls silent, the application ended meanwhile. The shop
 * empties the basket with the order, so an empty basket tells that it exists, and the customer must hear of it before
 * filling the basket again.
 */
export const useUnansweredOrder = () => {
  const isUnanswered = useIsOrderUnanswered()
  const forgetOrder = useForgetOrder()
  const isLoggedIn = useIsLoggedIn()
  const writer = useCartWriter()
  const isWriting = useSyncExternalStore(writer.subscribe, writer.isBusy)
  const isBasketEmpty = useSharedData(CART_API)?.items?.length === 0
  const isPlaced = isUnanswered && isBasketEmpty && !isWriting

  useEffect(() => {
    if (isPlaced) {
      forgetOrder()
      const showOrders = { text: 'Zobrazit objednávky', onPress: () => navigationRef.navigate('Orders') }
      alert(TITLE, MESSAGE, [{ text: 'Zavřít', style: 'cancel' }, ...(isLoggedIn ? [showOrders] : [])])
    }
  }, [isPlaced, isLoggedIn, forgetOrder])
}
