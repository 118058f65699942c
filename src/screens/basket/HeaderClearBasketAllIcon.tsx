import { useState } from 'react'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { useModal } from '@/components/notices/Modal'
import { logRemoveFromBasketInfo } from '@/core/analyticsEvents'
import { Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { getCartPurchaseInfo } from '@/shop/cart/cartAnalytics'
import { useCart } from '@/shop/cart/useCart'
import { useClearAllCart } from '@/shop/cart/useCartChanges'
import { ConfirmAction } from '@/shop/header/ConfirmAction'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'

export const HeaderClearBasketAllIcon = () => {
  const dialog = useModal()
  const [variant, setVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)
  const { data: cart } = useCart()
  const clearAllCart = useClearAllCart()
  const setOrderNote = useSetOrderNote()

  const { run: emptyBasket } = useSingleRun(async () => {
    setVariant(ButtonVariant.LOADING)
    const result = await clearAllCart()
    if (!result.ok) {
      setVariant(ButtonVariant.NORMAL)
      if (result.error) Popup.show(result.error)
      return
    }
    setVariant(ButtonVariant.SUCCESS)
    await waitBeforeSuccessCallback()
    setOrderNote('', '')
    dialog.close()
    setVariant(ButtonVariant.NORMAL)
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
