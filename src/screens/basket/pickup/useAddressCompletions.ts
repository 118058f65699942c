import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { PickupPointSuggestion } from '@/api/records/delivery'
import { EMPTY_ARRAY } from '@/core/lists'
import { usePickupPointsQuerySuggestions, useSavePickupPointsSearchToHistory } from '@/state/delivery/pickupPointHooks'
import { trackNewest } from '@/state/store/trackNewest'

const MOST_UNSEARCHED_LETTERS = 2

export const useAddressCompletions = () => {
  const [completions, setCompletions] = useState<PickupPointSuggestion[]>(EMPTY_ARRAY)
  const [startQuery] = useState(trackNewest)
  const querySuggestions = usePickupPointsQuerySuggestions()
  const saveSearch = useSavePickupPointsSearchToHistory()

  const complete = async (text: string) => {
    const isNewest = startQuery()
    if (text.length <= MOST_UNSEARCHED_LETTERS || !text.trim()) return
    saveSearch(text)
    const answer = getRecords(await querySuggestions(text))
    if (isNewest()) setCompletions(answer)
  }

  return { completions, complete }
}
