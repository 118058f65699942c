import { useButtonRun } from '@/components/buttons/useButtonRun'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { useModal } from '@/components/notices/Modal'
import { logRemoveFromBasketInfo } from '@/core/analyticsEvents'
import { Popup } from '@/core/Popup'
import { useCart } from '@/shop/cart/useCart'
import { useClearAllCart } from '@/shop/cart/useCartChanges'
import { ConfirmAction } from '@/shop/header/ConfirmAction'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'
import { getCartPurchaseInfo } from './cart/cartAnalytics'

export const HeaderClearBasketAllIcon = () => {
  const dialog = useModal()
  const { data: cart } = useCart()
  const clearAllCart = useClearAllCart()
  const setOrderNote = useSetOrderNote()

  const { run: emptyBasket, variant } = useButtonRun(async (showSuccess) => {
    const result = await clearAllCart()
    if (!result.ok) {
      if (result.error) Popup.show(result.error)
      return
    }
    showSuccess()
    await waitBeforeSuccessCallback()
    setOrderNote('', '')
    dialog.close()
    if (cart) void logRemoveFromBasketInfo(getCartPurchaseInfo(cart))
  })

  if (cart && !cart.items?.length && !dialog.isVisible) return null
  return (
    <ConfirmAction
      dialog={dialog}
      title="Vysypat košík"
      question="Opravdu chcete vysypat celý obsah košíku?"
      confirmText="Potvrdit"
      variant={variant}
      onConfirm={emptyBasket}
      testID="testIDClearAllIcon"
      confirmTestID="testIDClearAllButtonConfirm"
    />
  )
}
