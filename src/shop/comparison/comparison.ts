import { useState } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteReturn } from '@/api/knowledge'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ComparedProduct, CompareParamsGroup } from '@/api/records/comparison'
import { reread, rereadChanged, showAccepted } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { readNow } from '@/data/reading/readNow'
import { useApi, useApiInScreen, useSharedData } from '@/data/reading/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'

/** The compared products, for screens. */
export const useCompareData = () => useApiInScreen(CACHED_API.USER_COMPARE, useIsLoggedIn())

/** Their parameters, for the comparison page. */
export const useCompareParamsData = () => useApiInScreen(CACHED_API.USER_COMPARE_PARAMS, useIsLoggedIn())

/** The same list for parts that are always there. */
const useCompareDataInContext = () => useApi(inBackground(CACHED_API.USER_COMPARE), useIsLoggedIn())

/** Nothing while the list is not known. */
export const useCompareDataCount = () => useCompareDataInContext().data?.length

export const useIsCompareProduct = (id: string) =>
  getRecords(useSharedData(CACHED_API.USER_COMPARE, useIsLoggedIn())).some((product) => product.id === id)

/** The parameters of the compared products lie below them. */
const rereadComparison = () => rereadChanged(CACHED_API.USER_COMPARE)

const dropProduct = (group: CompareParamsGroup, droppedId: string): CompareParamsGroup => ({
  ...group,
  techParamsValues: Object.fromEntries(Object.entries(group.techParamsValues ?? {}).filter(([id]) => id !== droppedId)),
  products: getRecords(group.products).filter(({ id }) => id !== droppedId),
})

const getRemoval = (id: string) => `compared ${id}`

/** Shows a removal at once; the server's own state follows. */
const showRemovals = (ids: string[]) => {
  for (const droppedId of ids) {
    const removed = getRemoval(droppedId)
    const dropFromGroups = (groups: CompareParamsGroup[]) =>
      getRecords(groups).map((group) => dropProduct(group, droppedId))
    const dropFromList = (products: ComparedProduct[]) => getRecords(products).filter(({ id }) => id !== droppedId)
    showAccepted(CACHED_API.USER_COMPARE_PARAMS, [true], dropFromGroups, removed)
    showAccepted(CACHED_API.USER_COMPARE, [true], dropFromList, removed)
  }
  void reread(CACHED_API.USER_COMPARE)
}

/** All buttons of the comparison leave it to their hook: else a failed press would look like none. */
const conclude = (result: StatusResult) => {
  if (result.status === PromiseStatus.FAIL) {
    Popup.show(result.error)
  }
  // It may be done all the same, when only the answer was lost.
  return rereadComparison()
}

const isCompared = async (productId: string) =>
  getRecords(await readNow(CACHED_API.USER_COMPARE, true)).some(({ id }) => id === productId)

export const useCompareAddProduct = () => {
  const { run: add, isRunning: isMutating } = useSingleRun(async (id: string) => {
    const result = await trySending(REQUEST_API.ADD_COMPARE_PRODUCT(id), 'Produkt se nepodařilo přidat do porovnání.', {
      isDone: () => isCompared(id),
    })
    noteReturn(getRemoval(id))
    await conclude(result)
    return result
  })

  return { add, isMutating }
}

const sendRemoval = ({ id }: { id: string }) =>
  trySending(REQUEST_API.REMOVE_COMPARE_PRODUCT(id), POPUP.removeCompareProductError, {
    isDone: async () => !(await isCompared(id)),
  })

export const useCompareRemoveProduct = () => {
  const { run: remove, isRunning: isMutating } = useSingleRun(async (id: string) => {
    const result = await sendRemoval({ id })
    if (result.status === PromiseStatus.SUCCESS) {
      showRemovals([id])
    } else {
      void conclude(result)
    }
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
    if (failed) {
      // Some of the products may be gone: a second attempt must not ask for them again.
      void conclude(failed)
      return failed
    }
    showRemovals(products.map(({ id }) => id))
    setIsDone(true)
    return { status: PromiseStatus.SUCCESS }
  })

  // Products compared since then can be removed again.
  const doneVariant = isDone && products.length === 0 ? ButtonVariant.SUCCESS : ButtonVariant.NORMAL
  return { removeAll, variant: isRunning ? ButtonVariant.LOADING : doneVariant }
}
