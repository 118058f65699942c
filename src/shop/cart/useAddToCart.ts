import { ButtonVariant } from '@/components/buttons/Button'
import { logAddToCartEvent } from '@/core/analyticsEvents'
import { Popup } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { handleResponse, PromiseStatus, type StatusResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { type ChosenItem, handleAddingCartProducts, useCheckVanillaProductInfo } from './configuredSet'
import { changeLines, useAddToCartInfo } from './useCartChanges'

export const handleAddToCartResponse = (result: StatusResult, normalPrice?: number) => {
  handleResponse(
    result,
    () => {
      if (isDefined(normalPrice)) {
        void logAddToCartEvent(normalPrice)
      }
    },
    Popup.show,
  )
  return result
}

export const getAddButtonVariant = (isAdding: boolean, isAdded: boolean) => {
  const restingVariant = isAdded ? ButtonVariant.SUCCESS : ButtonVariant.NORMAL
  return isAdding ? ButtonVariant.LOADING : restingVariant
}

/** The add button of a product, also for configured sets. The button stays busy until `followUp` has ended. */
export const useAddToCart = (
  id: string,
  normalPrice?: number,
  stockItemIds?: string[],
  chosenItems?: readonly ChosenItem[],
  followUp?: () => Promise<unknown> | undefined,
) => {
  const { data, isAdded } = useAddToCartInfo(id)
  const { isVanillaItemsDiff } = useCheckVanillaProductInfo(id, chosenItems, data?.items)

  const { run: onAddPress, isRunning } = useSingleRun(async () => {
    const result = await changeLines((changes) => handleAddingCartProducts(id, changes, stockItemIds, chosenItems))
    handleAddToCartResponse(result, normalPrice)
    if (result.status === PromiseStatus.SUCCESS) {
      await followUp?.()
    }
    return result
  })

  return { onAddPress, variant: getAddButtonVariant(isRunning, isAdded), isVanillaItemsDiff }
}
