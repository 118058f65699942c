import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { revalidateReads } from '@/api/readCache'
import type { CartRecord } from '@/api/records/cart'
import { ButtonVariant } from '@/components/buttons/Button'
import { IconBin, IconGeoLocation, IconNotepad } from '@/components/icons/icons'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { useModal } from '@/components/notices/Modal'
import { logRemoveFromBasketInfo, toAnalyticsItem } from '@/core/analyticsEvents'
import { POPUP, Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddressAction } from '@/data/AddressProvider'
import type { ProductListVisibility, RootStackParamList } from '@/navigation/routes'
import { useCart } from '@/shop/cart/useCart'
import { useCompareDataCount, useCompareRemoveAllProducts } from '@/shop/comparison/comparison'
import { HeaderIcon } from '@/shop/header/HeaderIcon'
import { useRefreshLocation } from '@/shop/location/useRefreshLocation'
import { useClearAllCart } from '@/state/order/cartHooks'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'
import { ConfirmAction } from './ConfirmAction'

const reportEmptiedBasket = ({ items = [], summaryPriceIncludingDiscount }: CartRecord) => {
  const { priceInclVat, currency } = summaryPriceIncludingDiscount.priceInMoney
  void logRemoveFromBasketInfo({
    value: priceInclVat,
    currency: currency.code,
    items: items.map(({ product }) => toAnalyticsItem(product)),
  })
}

export const HeaderClearBasketAllIcon = () => {
  const dialog = useModal()
  const [variant, setVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)
  const { data: cart, mutate } = useCart()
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
    await mutate()
    setVariant(ButtonVariant.SUCCESS)
    await waitBeforeSuccessCallback()
    setOrderNote('', '')
    dialog.close()
    setVariant(ButtonVariant.NORMAL)
    if (cart) reportEmptiedBasket(cart)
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

export const DeleteAddressIcon = ({ address }: { address: RootStackParamList['UpdateDeliveryAddress'] }) => {
  const navigation = useNavigation()
  const { removeDelAddress } = useAddressAction()

  const { run: remove } = useSingleRun(async () => {
    await removeDelAddress([address.address.id])
    // A customer who left while waiting must not be taken back once more.
    if (navigation.isFocused()) navigation.goBack()
  })

  return <HeaderIcon icon={IconBin} label="Odebrat adresu" onPress={remove} />
}

export const HeaderGeoLocationIcon = () => {
  const [, refresh] = useRefreshLocation()
  return <HeaderIcon icon={IconGeoLocation} label="Najít moji polohu" onPress={refresh} />
}

export const HeaderRemoveAllCompares = () => {
  const dialog = useModal()
  const { removeAll, variant } = useCompareRemoveAllProducts()

  return (
    <ConfirmAction
      dialog={dialog}
      title="Vymazat vše z porovnání"
      question="Opravdu chcete vymazat vše z porovnání?"
      confirmText="Potvrdit"
      variant={variant}
      onConfirm={removeAll}
      isIconShown={Boolean(useCompareDataCount())}
    />
  )
}

/** Nothing when the review is gone, else why it is not. */
const removeReview = async (reviewId: string) => {
  try {
    await makeRequest(REQUEST_API.REMOVE_REVIEW(reviewId))
  } catch (failure) {
    return getRequestErrorMessage(failure, POPUP.removeReviewError)
  }
  return null
}

export const HeaderRemoveReview = ({ reviewId }: { reviewId: string }) => {
  const navigation = useNavigation()
  const dialog = useModal()
  const [variant, setVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)

  const { run: remove } = useSingleRun(async () => {
    setVariant(ButtonVariant.LOADING)
    const problem = await removeReview(reviewId)
    if (problem !== null) {
      setVariant(ButtonVariant.NORMAL)
      Popup.show(problem)
      return
    }
    setVariant(ButtonVariant.SUCCESS)
    await revalidateReads((key) => key.includes('/user/review'))
    navigation.navigate('Reviews')
    await waitBeforeSuccessCallback()
    dialog.close()
  })

  return (
    <ConfirmAction
      dialog={dialog}
      title="Smazat recenzi"
      question="Opravdu chcete smazat Vaši recenzi?"
      confirmText="Smazat"
      variant={variant}
      onConfirm={remove}
    />
  )
}

const VISIBILITIES: string[] = ['PRIVATE', 'PUBLIC', 'HIDDEN'] satisfies ProductListVisibility[]
const isVisibility = (value: string): value is ProductListVisibility => VISIBILITIES.includes(value)

type ModifyUserListIconProps = {
  productListId: string
  productListTitle: string
  productListCommentary?: string
  possibleProductListVisibility: string
}

export const ModifyUserListIcon = ({ possibleProductListVisibility, ...list }: ModifyUserListIconProps) => {
  const navigation = useNavigation()
  const productListVisibility = isVisibility(possibleProductListVisibility) ? possibleProductListVisibility : 'PRIVATE'
  const edit = () => navigation.navigate('RootProductUpdateUserList', { ...list, productListVisibility })

  return <HeaderIcon icon={IconNotepad} label="Upravit seznam" onPress={edit} />
}
