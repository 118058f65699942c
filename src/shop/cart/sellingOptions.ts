import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ProductDetailProduct, ProductDetailResponse } from '@/api/records/productDetail'
import type { SellingOptionGroup, SellingOptionUpdate } from '@/api/records/sellingOption'
import { EMPTY_ARRAY } from '@/core/lists'
import { Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import type { StoreState } from '@/state/store/SliceBuilder'
import { toActionResult } from '@/state/store/toActionResult'
import { useStore } from '@/state/store/useStore'
import { cartWriter, getCartProblem } from './cartWriter'

/** How many options of a group can be ticked on a product's page. The basket offers them all. */
const SHOWN_OPTIONS = 3

export const getDetailOptions = ({ options }: SellingOptionGroup) => getRecords(options).slice(0, SHOWN_OPTIONS)

/** The basket keeps one service of each group, and not every variant offers all that was ticked on another. */
export const findTickedOption = (group: SellingOptionGroup, tickedIds: readonly string[]) =>
  getDetailOptions(group).find(({ id }) => tickedIds.includes(id))

const getTickedIds = ({ sellingOptions }: StoreState, productId: string): string[] =>
  sellingOptions.selectedProductDetailIds.includes(productId) ? sellingOptions.selectedDetailOptionIds : EMPTY_ARRAY

export const useSellingOptionsSelectedDetailIds = (productId: string) =>
  useStore((state) => getTickedIds(state, productId))
export const useSellingOptionsToggleDetailOption = () => useStore((state) => state.sellingOptions.toggleDetailOption)

/** A refused service does not hold up the others. */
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

/** Ticks the same services for a variant. To be called before its page is opened. */
export const shareTickedServices = (productId: string, variantId: string) =>
  useStore.getState().sellingOptions.shareDetailOptions(productId, variantId)

type Ticked = Pick<ProductDetailResponse, 'sellingOptionGroups'> & { product: Pick<ProductDetailProduct, 'id'> }

/** The services ticked on a product's page go along with one add from there. */
export const addTickedServices = async ({ product: { id: stockItemId }, sellingOptionGroups }: Ticked) => {
  const tickedIds = getTickedIds(useStore.getState(), stockItemId)
  const options = getRecords(sellingOptionGroups).flatMap((group) => findTickedOption(group, tickedIds) ?? [])
  if (options.length > 0) {
    useStore.getState().sellingOptions.forgetDetailOptions()
    await tell(selectAll(options.map(({ id }) => ({ sellingOptionId: id, stockItemId }))))
  }
}
