import { CACHED_API } from '@/api/CACHED_API'
import { noteHolder } from '@/api/calls/clientSession'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ProductListVisibility, UserProductList } from '@/api/records/userList'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { isArray } from '@/core/lists'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult, UNHEARD } from '@/core/results'
import { holdsWords } from '@/core/texts'
import { readNow } from '@/data/reading/readNow'
import { useApiInScreen } from '@/data/reading/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import type { ProductListValues } from './productListValues'

export const useUserProductListsData = () => useApiInScreen(CACHED_API.USER_PRODUCT_LISTS, useIsLoggedIn())

/** A list as the overview has it. */
export const useProductList = (listId: string) =>
  getRecords(useUserProductListsData().data?.items).find(({ id }) => id === listId)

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

const readLists = async () => getRecords((await readNow(CACHED_API.USER_PRODUCT_LISTS, true)).items)

export const createProductList = (productList: ProductListValues) =>
  trySending({ ...REQUEST_API.CREATE_USER_LIST(), data: { productList, products: [] } }, POPUP.createListError, {
    ...FIXED,
    created: {
      findIds: async () => (await readLists()).flatMap((list) => (holdsWords(list, productList) ? list.id : [])),
      getAnswer: (id) => ({ id }),
    },
  })

const readList = (listId: string) => readNow(CACHED_API.USER_PRODUCT_LIST_DETAIL, true, listId)

export const addProductToList = (listId: string, productId: string) =>
  trySending({ ...REQUEST_API.ADD_TO_USER_LIST(listId), data: { productId, quantity: 1 } }, POPUP.addToListError, {
    ...FIXED,
    isDone: async () => getRecords((await readList(listId)).items).some(({ product }) => product?.id === productId),
  })

const isAs = async (id: string, { title, commentary, visibility }: Partial<ProductListValues>) =>
  (await readLists()).some((list) => holdsWords(list, { id, title, commentary, visibility }))

/**
 * The shop takes the whole record. It may have been changed elsewhere since the customer saw it, so all but the choice
 * comes from the newest one.
 */
export const changeListVisibility = async (
  shown: UserProductList,
  visibility: ProductListVisibility,
): Promise<StatusResult> => {
  const problem = POPUP.changeListVisibilityError
  const isSameHolder = noteHolder()
  const lists = await readLists().catch(() => [])
  if (!isSameHolder()) {
    return UNHEARD
  }
  const list = lists.find(({ id }) => id === shown.id)
  if (!list) {
    return { status: PromiseStatus.FAIL, error: problem }
  }
  const productList = {
    title: list.title,
    commentary: list.commentary,
    visibility: visibility === shown.visibility ? list.visibility : visibility,
    type: 'PRODUCT_LIST',
  } as const
  return trySending({ ...REQUEST_API.UPDATE_USER_LIST(list.id), data: { productList } }, problem, {
    ...FIXED,
    isDone: () => isAs(list.id, productList),
  })
}

/** What the shop is not told of leaves the list: also what was added since the customer has seen it. */
export const modifyUserProductList = async (listId: string, productList: ProductListValues): Promise<StatusResult> => {
  const problem = 'Nepodařilo se upravit uživatelský seznam.'
  const isSameHolder = noteHolder()
  const content = await readList(listId).catch(() => undefined)
  if (!isSameHolder()) {
    return UNHEARD
  }
  if (!isArray(content?.items)) {
    return { status: PromiseStatus.FAIL, error: problem }
  }
  const products = getRecords(content.items).map(({ product, commentary, quantity }) => ({
    productId: product.id,
    commentary,
    quantity,
  }))
  return trySending({ ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } }, problem, {
    ...FIXED,
    isDone: () => isAs(listId, productList),
  })
}

export const deleteUserProductList = (listId: string) =>
  trySending(REQUEST_API.DELETE_USER_LIST(listId), 'Nepodařilo se smazat uživatelský seznam.', {
    ...FIXED,
    isDone: async () => !(await readLists()).some(({ id }) => id === listId),
  })
