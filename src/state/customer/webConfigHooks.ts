import { useEffect } from 'react'
import type { EditableFullscreenBannerConfig } from '@/api/records/config'
import { useStore } from '../store/useStore'

export const useIsBlackFridayServerActive = () => useStore((state) => state.blackFriday.isBlackFridayServerActive)
export const useIsBlackFridayLocalActive = () => useStore((state) => state.blackFriday.isBlackFridayLocalActive)
export const useSetBlackFriday = () => useStore((state) => state.blackFriday.setBlackFridayIsLocalActive)
export const useCheckIsBlackFridayActive = () => useStore((state) => state.blackFriday.checkIsBlackFridayServerActive)
export const useInitWebConfig = () => useStore((state) => state.init)
export const useBlackFridayTreeItemId = () => useStore((state) => state.blackFriday.treeItemId)
export const useBlackFridayFullListUrlTitle = () => useStore((state) => state.blackFriday.fullListUrlTitle)

/** Call this when the banner could be shown. A banner becomes due by time alone, without a change of the store. */
export const useCheckShouldAdBannerReveal = () => useStore((state) => state.adBanner.checkShouldReveal)

/** Records the banner when it shows and again when it leaves, so the time until its next showing counts from the end. */
export const useUpdateAdBanner = (banner?: EditableFullscreenBannerConfig) => {
  const update = useStore((state) => state.adBanner.update)

  useEffect(() => {
    update(banner)
    return () => update(banner)
  }, [banner, update])
}
