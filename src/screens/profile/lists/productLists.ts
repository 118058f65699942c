import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ProductListVisibility, UserProductList, UserProductListsData } from '@/api/records/userList'
import { reread } from '@/api/reread'
import { type SendResult, trySending } from '@/api/trySending'
import { isArray } from '@/core/lists'
import { POPUP } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { readNow } from '@/data/reading/readNow'
import { type ReadHandle, useApiInScreen } from '@/data/reading/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import type { ProductListValues } from './productListValues'

export const useUserProductListsData = () => useApiInScreen(CACHED_API.USER_PRODUCT_LISTS, useIsLoggedIn())

export const useUserProductListData = (listId: string) =>
  useApiInScreen(CACHED_API.USER_PRODUCT_LIST_DETAIL, useIsLoggedIn(), listId)

/** The overview, and the list that was changed. */
export const rereadProductLists = async (changedId?: string) => {
  // The account's menu counts them.
  void reread(CACHED_API.USER)
  if (changedId) {
    void reread(CACHED_API.USER_PRODUCT_LIST_DETAIL, true, changedId)
  }
  await reread(CACHED_API.USER_PRODUCT_LISTS)
}

const FIXED = { hasFixedText: true }

/** The lists are those that the customer has before. */
export const createProductList = (lists: ReadHandle<UserProductListsData>, productList: ProductListValues) =>
  trySending({ ...REQUEST_API.CREATE_USER_LIST(), data: { productList, products: [] } }, POPUP.createListError, {
    ...FIXED,
    isCreated: noteRecords(
      lists,
      ({ items }) => getRecords(items).flatMap(({ id, title }) => (title === productList.title ? id : [])),
      (id) => ({ id }),
    ),
  })

const readList = (listId: string) => readNow(CACHED_API.USER_PRODUCT_LIST_DETAIL, true, listId)

export const addProductToList = (listId: string, productId: string) =>
  trySending({ ...REQUEST_API.ADD_TO_USER_LIST(listId), data: { productId, quantity: 1 } }, POPUP.addToListError, {
    ...FIXED,
    isCreated: async () => getRecords((await readList(listId))?.items).some(({ product }) => product?.id === productId),
  })

/**
 * The shop takes the whole record. It may have been changed elsewhere since the customer saw it, so all but the choice
 * comes from the newest one.
 */
export const changeListVisibility = async (
  shown: UserProductList,
  visibility: ProductListVisibility,
): Promise<SendResult> => {
  const problem = POPUP.changeListVisibilityError
  const lists = await readNow(CACHED_API.USER_PRODUCT_LISTS, true).catch(() => undefined)
  const list = getRecords(lists?.items).find(({ id }) => id === shown.id)
  if (!list) {
    return { status: PromiseStatus.FAIL, error: problem, kind: 'broken' }
  }
  const productList = {
    title: list.title,
    commentary: list.commentary,
    visibility: visibility === shown.visibility ? list.visibility : visibility,
    type: 'PRODUCT_LIST',
  } as const
  return trySending({ ...REQUEST_API.UPDATE_USER_LIST(list.id), data: { productList } }, problem, FIXED)
}

/** What the shop is not told of leaves the list: also what was added since the customer has seen it. */
export const modifyUserProductList = async (listId: string, productList: ProductListValues): Promise<SendResult> => {
  const problem = 'Nepodařilo se upravit uživatelský seznam.'
  const content = await readList(listId).catch(() => undefined)
  if (!isArray(content?.items)) {
    return { status: PromiseStatus.FAIL, error: problem, kind: 'broken' }
  }
  const products = getRecords(content.items).map(({ product, commentary, quantity }) => ({
    productId: product.id,
    commentary,
    quantity,
  }))
  return trySending({ ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } }, problem, FIXED)
}

export const deleteUserProductList = (listId: string) =>
  trySending(REQUEST_API.DELETE_USER_LIST(listId), 'Nepodařilo se smazat uživatelský seznam.', FIXED)
