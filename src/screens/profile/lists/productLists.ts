import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type {
  ProductListVisibility,
  UserProductList,
  UserProductListBody,
  UserProductListsData,
} from '@/api/records/userList'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { POPUP } from '@/core/Popup'
import { type ReadHandle, useApiInScreen } from '@/data/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import type { ProductListValues } from './productListValues'

export const useUserProductListsData = () => useApiInScreen(CACHED_API.USER_PRODUCT_LISTS, useIsLoggedIn())

export const useUserProductListData = (listId: string) =>
  useApiInScreen(CACHED_API.USER_PRODUCT_LIST_DETAIL, useIsLoggedIn(), listId)

export const rereadProductLists = () => reread(CACHED_API.USER_PRODUCT_LISTS)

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

export const addProductToList = (listId: string, productId: string) =>
  trySending({ ...REQUEST_API.ADD_TO_USER_LIST(listId), data: { productId, quantity: 1 } }, POPUP.addToListError, FIXED)

/** The shop takes the whole record; without products it leaves them alone. */
export const changeListVisibility = ({ id, title, commentary }: UserProductList, visibility: ProductListVisibility) => {
  const productList = { title, commentary, visibility, type: 'PRODUCT_LIST' } as const
  return trySending(
    { ...REQUEST_API.UPDATE_USER_LIST(id), data: { productList } },
    POPUP.changeListVisibilityError,
    FIXED,
  )
}

export const modifyUserProductList = (
  listId: string,
  productList: ProductListValues,
  products: UserProductListBody['products'],
) =>
  trySending(
    { ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } },
    'Nepodařilo se upravit uživatelský seznam.',
    FIXED,
  )

export const deleteUserProductList = (listId: string) =>
  trySending(REQUEST_API.DELETE_USER_LIST(listId), 'Nepodařilo se smazat uživatelský seznam.', FIXED)
