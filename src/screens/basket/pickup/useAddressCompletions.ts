import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { PickupPointSuggestion } from '@/api/records/delivery'
import { EMPTY_ARRAY } from '@/core/lists'
import { log } from '@/core/log'
import { useSavePickupPointsSearchToHistory } from '@/state/delivery/pickupPointHooks'
import { trackNewest } from '@/state/store/trackNewest'
import { useStore } from '@/state/store/useStore'

const MOST_UNSEARCHED_LETTERS = 2

const querySuggestions = async (query: string) => {
  // The store's own `makeRequest`, because a suggestion must not wait behind the reads of the page.
  const { makeRequest } = useStore.getState()
  try {
    return getRecords(await makeRequest({ ...REQUEST_API.PICKUP_POINTS_SUGGESTION(), data: { query } }))
  } catch (failure) {
    void log.error('Could not return pickup point address suggestions due to error', failure)
    return []
  }
}

export const useAddressCompletions = () => {
  const [completions, setCompletions] = useState<PickupPointSuggestion[]>(EMPTY_ARRAY)
  const [startQuery] = useState(trackNewest)
  const saveSearch = useSavePickupPointsSearchToHistory()

  const complete = async (text: string) => {
    const isNewest = startQuery()
    if (text.length <= MOST_UNSEARCHED_LETTERS || !text.trim()) return
    saveSearch(text)
    const answer = await querySuggestions(text)
    if (isNewest()) setCompletions(answer)
  }

  return { completions, complete }
}
