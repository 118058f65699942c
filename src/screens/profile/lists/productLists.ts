import { CACHED_API } from '@/api/CACHED_API'
import { makeRequest } from '@/api/client'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type { ProductListVisibility, UserProductList } from '@/api/records/userList'
import { reread } from '@/api/reread'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { useApiInScreen } from '@/data/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import type { ProductListValues } from './productListForm'

export const useUserProductListsData = () => useApiInScreen(CACHED_API.USER_PRODUCT_LISTS, useIsLoggedIn())

export const useUserProductListData = (listId: string) =>
  useApiInScreen(CACHED_API.USER_PRODUCT_LIST_DETAIL, useIsLoggedIn(), listId)

export const rereadProductLists = () => reread(CACHED_API.USER_PRODUCT_LISTS)

const send = async <Answer, Body>(
  definition: RequestApiDef<Answer, Body>,
  error: string,
): Promise<StatusResult<{ answer?: Answer }>> => {
  try {
    return { status: PromiseStatus.SUCCESS, answer: await makeRequest(definition) }
  } catch {
    return { status: PromiseStatus.FAIL, error }
  }
}

export const createProductList = (productList: ProductListValues) =>
  send({ ...REQUEST_API.CREATE_USER_LIST(), data: { productList, products: [] } }, POPUP.createListError)

export const addProductToList = (listId: string, productId: string) =>
  send({ ...REQUEST_API.ADD_TO_USER_LIST(listId), data: { productId, quantity: 1 } }, POPUP.addToListError)

/** The shop takes the whole record; without products it leaves them alone. */
export const changeListVisibility = ({ id, title, commentary }: UserProductList, visibility: ProductListVisibility) => {
  const productList = { title, commentary, visibility, type: 'PRODUCT_LIST' } as const
  return send({ ...REQUEST_API.UPDATE_USER_LIST(id), data: { productList } }, POPUP.changeListVisibilityError)
}
