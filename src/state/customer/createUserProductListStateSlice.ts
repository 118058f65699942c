import { REQUEST_API } from '@/api/REQUEST_API'
import type { UserProductListBody } from '@/api/records/userList'
import { log } from '@/core/log'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'

export type UserProductListSlice = {
  userProductList: {
    deleteUserProductList: (listId: string) => Promise<ActionResult>
    modifyUserProductList: (
      listId: string,
      productList: UserProductListBody['productList'],
      products: UserProductListBody['products'],
    ) => Promise<ActionResult>
  }
}

export const createUserProductListStateSlice: SliceBuilder<UserProductListSlice> = (_set, get) => ({
  userProductList: {
    deleteUserProductList: (listId) =>
      toActionResult(get().makeRequest(REQUEST_API.DELETE_USER_LIST(listId)), (failure) => {
        void log.error(`Could not remove product list with id ${listId}`, failure)
        return 'Nepodařilo se smazat uživatelský seznam.'
      }),
    modifyUserProductList: (listId, productList, products) =>
      toActionResult(
        get().makeRequest({ ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } }),
        (failure) => {
          void log.error(`Could not modify product list with id ${listId}`, failure)
          return 'Nepodařilo se upravit uživatelský seznam.'
        },
      ),
  },
})
