import { type ReactNode, useRef } from 'react'
import { makeRequest } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { createCtx } from '@/core/createCtx'
import { Popup } from '@/core/Popup'
import { useFavoritesDataInContext } from './favorites'

type FavoritesActions = {
  /** Puts the product into the favourites or takes it out. It never fails. */
  toggleFavorite: (productId: string) => Promise<void>
  areAnyFavorites: boolean
  checkIsInFavorites: (productId: string) => boolean
}

const [useFavoritesActions, Provider] = createCtx<FavoritesActions>()

export { useFavoritesActions }

const FAVORITE = {
  addingProblem: 'Chyba při přidávání produktu do oblíbených',
  removingProblem: 'Chyba při odebírání produktu z oblíbených',
}

const add = async (productId: string) => {
  try {
    await makeRequest({ ...REQUEST_API.UPDATE_FAVORITES(), data: [{ productId, quantity: 1 }] })
  } catch (failure) {
    Popup.show(getRequestErrorMessage(failure, FAVORITE.addingProblem))
  }
}

const remove = async (productId: string) => {
  try {
    await makeRequest(REQUEST_API.DELETE_FAVORITES(productId))
  } catch (failure) {
    Popup.show(getRequestErrorMessage(failure, FAVORITE.removingProblem))
  }
}

/** Tells every heart whether its product is a favourite, and changes it. */
export const FavoritesProvider = ({ children }: { children: ReactNode }) => {
  const { data, mutate } = useFavoritesDataInContext()
  const togglingIds = useRef(new Set<string>())
  const favoriteIds = new Set(getRecords(data?.products).map(({ product }) => product?.id))

  const toggleFavorite = async (productId: string) => {
    // Until the summary is read again, a second press would decide from the old one and send the same write.
    if (togglingIds.current.has(productId)) {
      return
    }
    togglingIds.current.add(productId)
    await (favoriteIds.has(productId) ? remove(productId) : add(productId))
    await mutate()
    togglingIds.current.delete(productId)
  }

  const actions = {
    toggleFavorite,
    areAnyFavorites: favoriteIds.size > 0,
    checkIsInFavorites: (productId: string) => favoriteIds.has(productId),
  }

  return <Provider value={actions}>{children}</Provider>
}
