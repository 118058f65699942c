import { useEffect, useEffectEvent } from 'react'
import { rereadNow } from './rereading'
import { onFocusAgain } from './screenPresence'

/** Reads again at once when the customer returns to a screen that shows a time-limited offer. */
export const useFocusRefresh = (
  isActive: boolean,
  { mutate, isLoading }: { mutate: () => Promise<unknown>; isLoading: boolean },
  addListener: Parameters<typeof onFocusAgain>[0],
) => {
  const reread = useEffectEvent(() => isActive && void rereadNow(mutate))

  useEffect(() => onFocusAgain(addListener, reread), [addListener])

  return isLoading
}
