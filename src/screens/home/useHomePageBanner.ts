import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import type { EditableFullscreenBannerConfig } from '@/api/records/config'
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
      if (banner && checkShouldReveal(banner)) {
        navigate('AdBanner')
      }
    }, [banner, checkShouldReveal, navigate]),
  )

  return { editableBanner: config?.['androidConfiguration.editableBanner'] }
}
