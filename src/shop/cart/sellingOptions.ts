import { REQUEST_API } from '@/api/REQUEST_API'
import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import { Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import { toActionResult } from '@/state/store/toActionResult'
import { useStore } from '@/state/store/useStore'
import { cartWriter, getCartProblem } from './cartWriter'

export const useSellingOptionsSelectedDetailIds = () =>
  useStore((state) => state.sellingOptions.selectedDetailOptionIds)
export const useSellingOptionsSelectedProductDetailId = () =>
  useStore((state) => state.sellingOptions.selectedProductDetailId)
export const useSellingOptionsToggleDetailOption = () => useStore((state) => state.sellingOptions.toggleDetailOption)

/** One that is refused does not hold up the others. */
const selectAll = (choices: SellingOptionUpdate[]) =>
  toActionResult(
    cartWriter.write(async ({ send }) => {
      const failures: unknown[] = []
      for (const data of choices) {
        await send({ ...REQUEST_API.UPDATE_SELLING_OPTIONS(), data }).catch((failure) => failures.push(failure))
      }
      if (failures.length > 0) {
        throw failures[0]
      }
    }),
    (failure) => getCartProblem(failure, 'Danou službu se nepodařilo změnit'),
  )

const tell = async (selecting: Promise<ActionResult>) => {
  const result = await selecting
  if (!result.ok && result.error) {
    Popup.show(result.error)
  }
  return result
}

const select = (choice: SellingOptionUpdate) => selectAll([choice])
const selectOrTell = (choice: SellingOptionUpdate) => tell(select(choice))

/** @public Unused so far. Chooses a service of a basket line and says nothing of a failure; the store has no part in it. */
export const useSellingOptionsSelectZustand = () => select

/** Chooses a service of a basket line and tells the customer of a failure. */
export const useSellingOptionsSelect = () => selectOrTell

/** The services ticked on a product's page go along with one add from there. */
export const addTickedServices = async (stockItemId: string) => {
  const { selectedProductDetailId, selectedDetailOptionIds, forgetDetailOptions } = useStore.getState().sellingOptions
  if (selectedProductDetailId === stockItemId && selectedDetailOptionIds.length > 0) {
    forgetDetailOptions()
    await tell(selectAll(selectedDetailOptionIds.map((sellingOptionId) => ({ sellingOptionId, stockItemId }))))
  }
}
