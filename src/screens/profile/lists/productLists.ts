import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ProductListVisibility, UserProductList } from '@/api/records/userList'
import { reread, showAccepted } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { isArray } from '@/core/lists'
import { POPUP } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { holdsWords } from '@/core/texts'
import { addItem, dropItems, editItem } from '@/data/listChanges'
import { readFromShop } from '@/data/reading/readFromShop'
import { useApiInScreen } from '@/data/reading/useApi'
import { sendChange } from '@/data/sendChange'
import { useIsLoggedIn } from '@/state/session/authHooks'
import type { ProductListValues } from './productListValues'

export const useUserProductListsData = () => useApiInScreen(CACHED_API.USER_PRODUCT_LISTS, useIsLoggedIn())

/** One list, from the overview of all lists. */
export const useProductList = (listId: string) =>
  getRecords(useUserProductListsData().data?.items).find(({ id }) => id === listId)

export const useUserProductListData = (listId: string) =>
  useApiInScreen(CACHED_API.USER_PRODUCT_LIST_DETAIL, useIsLoggedIn(), listId)

/** Reads again what shows an added list or product: the overview counts the products of each list. */
export const rereadProductLists = async (listId?: string) => {
  if (listId) {
    void reread(CACHED_API.USER_PRODUCT_LIST_DETAIL, true, listId)
  }
  await reread(CACHED_API.USER_PRODUCT_LISTS)
}

const ALL_LISTS: [typeof CACHED_API.USER_PRODUCT_LISTS, boolean] = [CACHED_API.USER_PRODUCT_LISTS, true]
const FIXED = { hasFixedText: true }

const readLists = async () => getRecords((await readFromShop(CACHED_API.USER_PRODUCT_LISTS, true)).items)

export const createProductList = async (productList: ProductListValues) => {
  const definition = { ...REQUEST_API.CREATE_USER_LIST(), data: { productList, products: [] } }
  const result = await trySending(definition, POPUP.createListError, {
    ...FIXED,
    subject: getListSubject(),
    created: {
      findIds: async () => (await readLists()).flatMap((list) => (holdsWords(list, productList) ? list.id : [])),
      getAnswer: (id) => ({ id }),
    },
  })
  const id = result.status === PromiseStatus.SUCCESS && result.answer?.id
  if (id) {
    showAccepted(CACHED_API.USER_PRODUCT_LISTS, [true], addItem<UserProductList>({ ...productList, id }))
  }
  return result
}

const readList = (listId: string) => readFromShop(CACHED_API.USER_PRODUCT_LIST_DETAIL, true, listId)

export const addProductToList = (listId: string, productId: string) =>
  trySending({ ...REQUEST_API.ADD_TO_USER_LIST(listId), data: { productId, quantity: 1 } }, POPUP.addToListError, {
    ...FIXED,
    isDone: async () => getRecords((await readList(listId)).items).some(({ product }) => product?.id === productId),
  })

const findList = async (listId: string) => (await readLists()).find(({ id }) => id === listId)

/** Without a choice, the visibility stays as it is. */
export const changeListVisibility = (listId: string, choice?: ProductListVisibility) =>
  changeNewest(getListSubject(listId), findList(listId), POPUP.changeListVisibilityError, (list) => {
    const { title, commentary, visibility } = list
    const productList = { title, commentary, visibility: choice ?? visibility }
    return sendChange(
      { ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList: { ...productList, type: 'PRODUCT_LIST' } } },
      POPUP.changeListVisibilityError,
      ALL_LISTS,
      editItem(list, { ...list, ...productList }),
      FIXED,
    )
  })

/**
 * The shop replaces the whole list. So a change needs all its products, also those added elsewhere since the page was
 * opened.
 */
const readWholeList = async (listId: string) => {
  const [list, { items }] = await Promise.all([findList(listId), readList(listId)])
  return list && isArray(items) ? { list, items } : undefined
}

export const getListSubject = (listId = 'new') => `list ${listId}`

export const modifyUserProductList = (listId: string, changes: Partial<ProductListValues>) => {
  const problem = 'Nepodařilo se upravit uživatelský seznam.'
  return changeNewest(getListSubject(listId), readWholeList(listId), problem, ({ list, items }) => {
    const { title, commentary, visibility } = { ...list, ...changes }
    const productList = { title, commentary: commentary ?? '', visibility }
    const products = getRecords(items).map(({ product, commentary, quantity }) => ({
      productId: product.id,
      commentary,
      quantity,
    }))
    const definition = { ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } }
    return sendChange(definition, problem, ALL_LISTS, editItem(list, { ...list, ...productList }), FIXED)
  })
}

export const deleteUserProductList = (listId: string) =>
  sendChange(
    REQUEST_API.DELETE_USER_LIST(listId),
    'Nepodařilo se smazat uživatelský seznam.',
    ALL_LISTS,
    dropItems(({ id }: UserProductList) => id === listId),
    FIXED,
  )
