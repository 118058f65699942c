import { REQUEST_API } from '@/api/REQUEST_API'
import type { UserProductListBody } from '@/api/records/userList'
import { log } from '@/core/log'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'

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
    deleteUserProductList: async (listId) => {
      try {
        await get().makeRequest(REQUEST_API.DELETE_USER_LIST(listId))
        return SuccessEmptyResult
      } catch (failure) {
        void log.error(`Could not remove product list with id ${listId}`, failure)
        return { ...FailEmptyResult, error: 'Nepodařilo se smazat uživatelský seznam.' }
      }
    },
    modifyUserProductList: async (listId, productList, products) => {
      try {
        await get().makeRequest({ ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } })
        return SuccessEmptyResult
      } catch (failure) {
        void log.error(`Could not modify product list with id ${listId}`, failure)
        return { ...FailEmptyResult, error: 'Nepodařilo se upravit uživatelský seznam.' }
      }
    },
  },
})
