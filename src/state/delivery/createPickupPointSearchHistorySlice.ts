import type { SliceBuilder } from '../store/SliceBuilder'

export type PickupPointSearchHistory = {
  /** The newest search comes last. */
  searches: string[]
  saveSearch: (text: string) => void
}

export const createPickupPointSearchHistorySlice: SliceBuilder<PickupPointSearchHistory> = (set) => ({
  searches: [],
  saveSearch: (text) =>
    set(({ pickupPoints: { history } }) => {
      const search = text.trim()
      history.searches = [...history.searches.filter((saved) => saved !== search), search]
    }),
})
