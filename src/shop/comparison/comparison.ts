import { useState } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { CompareParamsGroup } from '@/api/records/comparison'
import { reread, showAccepted } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { readFromShop } from '@/data/reading/readFromShop'
import { useApi, useApiInScreen, useSharedData } from '@/data/reading/useApi'
import { sendChange } from '@/data/sendChange'
import { useIsLoggedIn } from '@/state/session/authHooks'

/** The compared products, for screens. */
export const useCompareData = () => useApiInScreen(CACHED_API.USER_COMPARE, useIsLoggedIn())

/** The parameters of the compared products, for the comparison page. */
export const useCompareParamsData = () => useApiInScreen(CACHED_API.USER_COMPARE_PARAMS, useIsLoggedIn())

/** The compared products for parts that are always there: no page waits for them. */
const useCompareDataInContext = () => useApi(inBackground(CACHED_API.USER_COMPARE), useIsLoggedIn())

/** Nothing while the list is not known. */
export const useCompareDataCount = () => useCompareDataInContext().data?.length

export const useIsCompareProduct = (id: string) =>
  getRecords(useSharedData(CACHED_API.USER_COMPARE, useIsLoggedIn())).some((product) => product.id === id)

const dropProduct = (group: CompareParamsGroup, droppedId: string): CompareParamsGroup => ({
  ...group,
  techParamsValues: Object.fromEntries(Object.entries(group.techParamsValues ?? {}).filter(([id]) => id !== droppedId)),
  products: getRecords(group.products).filter(({ id }) => id !== droppedId),
})

/** Shows the failure here, so that no button can forget to. */
const tellFailure = (result: StatusResult) => {
  if (result.status === PromiseStatus.FAIL) {
    Popup.show(result.error)
  }
}

// To read the compared products again reads their parameters as well: that address begins with theirs.

export const useCompareAddProduct = () => {
  const { run: add, isRunning: isMutating } = useSingleRun(async (id: string) => {
    const result = await trySending(REQUEST_API.ADD_COMPARE_PRODUCT(id), 'Produkt se nepodařilo přidat do porovnání.', {
      isDone: async () =>
        getRecords(await readFromShop(CACHED_API.USER_COMPARE, true)).some((product) => product.id === id),
    })
    tellFailure(result)
    await reread(CACHED_API.USER_COMPARE)
    return result
  })

  return { add, isMutating }
}

const sendRemoval = async ({ id: removedId }: { id: string }) => {
  const result = await sendChange(
    REQUEST_API.REMOVE_COMPARE_PRODUCT(removedId),
    POPUP.removeCompareProductError,
    [CACHED_API.USER_COMPARE, true],
    (products) => getRecords(products).filter(({ id }) => id !== removedId),
  )
  if (result.status === PromiseStatus.SUCCESS) {
    const drop = (groups: CompareParamsGroup[]) => getRecords(groups).map((group) => dropProduct(group, removedId))
    showAccepted(CACHED_API.USER_COMPARE_PARAMS, [true], drop)
  }
  return result
}

export const useCompareRemoveProduct = () => {
  const { run: remove, isRunning: isMutating } = useSingleRun(async (id: string) => {
    const result = await sendRemoval({ id })
    tellFailure(result)
    void reread(CACHED_API.USER_COMPARE)
    return result
  })

  return { remove, isMutating }
}

export const useCompareRemoveAllProducts = () => {
  const products = getRecords(useCompareDataInContext().data)
  const [isDone, setIsDone] = useState(false)

  const { run: removeAll, isRunning } = useSingleRun(async (): Promise<StatusResult> => {
    const removals = await Promise.all(products.map(sendRemoval))
    const failed = removals.find(({ status }) => status === PromiseStatus.FAIL)
    // Even after a failure some of the products may be gone: a second attempt must not ask for them again.
    void reread(CACHED_API.USER_COMPARE)
    if (failed) {
      tellFailure(failed)
      return failed
    }
    setIsDone(true)
    return { status: PromiseStatus.SUCCESS }
  })

  // Products compared since then can be removed again.
  const doneVariant = isDone && products.length === 0 ? ButtonVariant.SUCCESS : ButtonVariant.NORMAL
  return { removeAll, variant: isRunning ? ButtonVariant.LOADING : doneVariant }
}
