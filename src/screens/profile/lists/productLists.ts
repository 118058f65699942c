import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ProductListVisibility } from '@/api/records/userList'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { isArray } from '@/core/lists'
import { POPUP } from '@/core/Popup'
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
    subject: getListSubject(),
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

const findList = async (listId: string) => (await readLists()).find(({ id }) => id === listId)

/** Without a choice, the list goes on being seen by whom it is. */
export const changeListVisibility = (listId: string, choice?: ProductListVisibility) =>
  changeNewest(
    getListSubject(listId),
    findList(listId),
    POPUP.changeListVisibilityError,
    ({ title, commentary, visibility }) => {
      const productList = { title, commentary, visibility: choice ?? visibility, type: 'PRODUCT_LIST' } as const
      return trySending(
        { ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList } },
        POPUP.changeListVisibilityError,
        { ...FIXED, isDone: () => isAs(listId, productList) },
      )
    },
  )

/** What the shop is not told of leaves the list: also what was added since the customer has seen it. */
const readWholeList = async (listId: string) => {
  const [list, { items }] = await Promise.all([findList(listId), readList(listId)])
  return list && isArray(items) ? { list, items } : undefined
}

export const getListSubject = (listId = 'new') => `list ${listId}`

export const modifyUserProductList = (listId: string, changes: Partial<ProductListValues>) => {
  const problem = 'Nepodařilo se upravit uživatelský seznam.'
  const subject = getListSubject(listId)
  return changeNewest(subject, readWholeList(listId), problem, ({ list, items }) => {
    const { title, commentary, visibility } = { ...list, ...changes }
    const productList = { title, commentary: commentary ?? '', visibility }
    const products = getRecords(items).map(({ product, commentary, quantity }) => ({
      productId: product.id,
      commentary,
      quantity,
    }))
    return trySending({ ...REQUEST_API.UPDATE_USER_LIST(listId), data: { productList, products } }, problem, {
      ...FIXED,
      subject,
      isDone: () => isAs(listId, productList),
    })
  })
}

export const deleteUserProductList = (listId: string) =>
  trySending(REQUEST_API.DELETE_USER_LIST(listId), 'Nepodařilo se smazat uživatelský seznam.', {
    ...FIXED,
    isDone: async () => !(await readLists()).some(({ id }) => id === listId),
  })
