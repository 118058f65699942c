import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import type { EditableFullscreenBannerConfig } from '@/api/records/config'
import { onScreenReturn } from '@/data/reading/screenPresence'
import { useWebConfigDataSimple } from '@/data/webConfig'
import { useParsedData } from '@/shop/promotions/parsedData'
import { useCheckShouldAdBannerReveal } from '@/state/customer/webConfigHooks'

/** Opens the partner's full-screen promotion when it is due and the home page is looked at. */
export const useHomePageBanner = () => {
  const { navigate } = useNavigation()
  const config = useWebConfigDataSimple().data
  const banner = useParsedData<EditableFullscreenBannerConfig>(
    config?.['androidConfiguration.editableFullscreenBanner'],
  )
  const checkShouldReveal = useCheckShouldAdBannerReveal()

  useFocusEffect(
    useCallback(() => {
      const showIfDue = () => {
        if (banner && checkShouldReveal(banner)) {
          navigate('AdBanner')
        }
      }
      showIfDue()
      // The promotion may become due while the application is in the background.
      return onScreenReturn(undefined, showIfDue)
    }, [banner, checkShouldReveal, navigate]),
  )

  return { editableBanner: config?.['androidConfiguration.editableBanner'] }
}
