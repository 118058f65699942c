import { type ReactNode, useRef } from 'react'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { FavoritesPage, FavoritesSummary } from '@/api/records/favorite'
import { reread, showAccepted } from '@/api/reread'
import { createCtx } from '@/core/createCtx'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { dropItems } from './listChanges'
import { useApi, useApiInScreen } from './reading/useApi'
import { sendChange } from './sendChange'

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

/** Which products are favourites, for parts that are on every page. */
export const useFavoritesDataInContext = () => useApi(inBackground(CACHED_API.FAVORITES), useIsLoggedIn())

const FAVORITE = {
  addingProblem: 'Chyba při přidávání produktu do oblíbených',
  removingProblem: 'Chyba při odebírání produktu z oblíbených',
}

const getIds = (favorites?: FavoritesSummary) =>
  new Set(getRecords(favorites?.products).map(({ product }) => product?.id))

/** The summary once the shop has accepted the press. */
const setFavorite = (summary: FavoritesSummary, productId: string, isFavorite: boolean): FavoritesSummary => {
  if (getIds(summary).has(productId) === isFavorite) {
    return summary
  }
  const others = getRecords(summary.products).filter(({ product }) => product?.id !== productId)
  const products = isFavorite ? [...others, { product: { id: productId } }] : others
  return { ...summary, products, productsCount: products.length }
}

const send = (productId: string, isFavorite: boolean) =>
  sendChange(
    isFavorite
      ? { ...REQUEST_API.UPDATE_FAVORITES(), data: [{ productId, quantity: 1 }] }
      : REQUEST_API.DELETE_FAVORITES(productId),
    isFavorite ? FAVORITE.addingProblem : FAVORITE.removingProblem,
    [CACHED_API.FAVORITES, true],
    (summary) => setFavorite(summary, productId, isFavorite),
  )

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
    const isAdded = !getIds(favorites).has(productId)
    const result = await send(productId, isAdded)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      await mutate()
      return
    }
    if (isAdded) {
      void reread(CACHED_API.FAVORITES_LIST)
    } else {
      const drop = dropItems(({ product }: FavoritesPage['items'][number]) => product?.id === productId)
      showAccepted(CACHED_API.FAVORITES_LIST, [], drop)
    }
    void mutate()
  }

  const toggleFavorite = async (productId: string) => {
    // Until the shop has answered, a second press would decide from the old summary and send the same write.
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
