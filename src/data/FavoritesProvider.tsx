import { type ReactNode, useRef } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { FavoritesSummary } from '@/api/records/favorite'
import { trySending } from '@/api/trySending'
import { createCtx } from '@/core/createCtx'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { readNow } from './reading/readNow'
import { useApi, useApiInScreen } from './reading/useApi'

type FavoritesActions = {
  /** Puts the product into the favourites or takes it out. It never fails. */
  toggleFavorite: (productId: string) => Promise<void>
  areAnyFavorites: boolean
  checkIsInFavorites: (productId: string) => boolean
}

const [useFavoritesActions, Provider] = createCtx<FavoritesActions>()

export { useFavoritesActions }

/** Which products are favourites, for screens. */
export const useFavoritesData = () => useApiInScreen(CACHED_API.FAVORITES, useIsLoggedIn())

/** The same for parts that are always there. */
export const useFavoritesDataInContext = () => useApi(inBackground(CACHED_API.FAVORITES), useIsLoggedIn())

const FAVORITE = {
  addingProblem: 'Chyba při přidávání produktu do oblíbených',
  removingProblem: 'Chyba při odebírání produktu z oblíbených',
}

const getIds = (favorites?: FavoritesSummary) =>
  new Set(getRecords(favorites?.products).map(({ product }) => product?.id))

const isFavorite = async (productId: string) => getIds(await readNow(CACHED_API.FAVORITES, true)).has(productId)

const add = (productId: string) =>
  trySending({ ...REQUEST_API.UPDATE_FAVORITES(), data: [{ productId, quantity: 1 }] }, FAVORITE.addingProblem, {
    isDone: () => isFavorite(productId),
  })

const remove = (productId: string) =>
  trySending(REQUEST_API.DELETE_FAVORITES(productId), FAVORITE.removingProblem, {
    isDone: async () => !(await isFavorite(productId)),
  })

/** Tells every heart whether its product is a favourite, and changes it. */
export const FavoritesProvider = ({ children }: { children: ReactNode }) => {
  const { data, mutate } = useFavoritesDataInContext()
  const togglingIds = useRef(new Set<string>())
  const favoriteIds = getIds(data)

  const toggle = async (productId: string) => {
    // Where the summary is missing, every heart is empty: a press must not add what the customer wants to remove.
    const favorites = data ?? (await mutate())
    if (!favorites) {
      Popup.show(POPUP.networkError)
      return
    }
    const result = await (getIds(favorites).has(productId) ? remove(productId) : add(productId))
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
    }
    await mutate()
  }

  const toggleFavorite = async (productId: string) => {
    // Until the summary is read again, a second press would decide from the old one and send the same write.
    if (togglingIds.current.has(productId)) {
      return
    }
    togglingIds.current.add(productId)
    await toggle(productId)
    togglingIds.current.delete(productId)
  }

  const actions = {
    toggleFavorite,
    areAnyFavorites: favoriteIds.size > 0,
    checkIsInFavorites: (productId: string) => favoriteIds.has(productId),
  }

  return <Provider value={actions}>{children}</Provider>
}
