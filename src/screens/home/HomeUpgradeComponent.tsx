import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { log } from '@/core/log'
import { SYSTEM, VERSION } from '@/core/system'
import { UpgradeAppStatusEnum, useLocalSettings } from '@/data/LocalSettingsProvider'
import { links } from '@/platform/links/links'
import { UpgradeModal } from './lateParts'

/** Prompts once in a run of the application, and not before the page behind it is there. */
export const useUpgradeAppModalHandler = (isReadyToShow: boolean) => {
  const { upgradeAppStatus, setUpgradeAppStatusDone } = useLocalSettings()
  const [isModalVisible, setIsModalVisible] = useState(false)
  const isDue = isReadyToShow && upgradeAppStatus === UpgradeAppStatusEnum.IsNeeded

  useEffect(() => {
    if (isDue) {
      setUpgradeAppStatusDone()
      setIsModalVisible(true)
    }
  }, [isDue, setUpgradeAppStatusDone])

  const handleCloseModal = () => setIsModalVisible(false)

  const handleUpgrade = () => {
    handleCloseModal()
    links.openStorePage().catch((failure) => {
      const store = SYSTEM.isIos ? 'AppStore' : 'Google Play Store'
      void log.error(`Attempting to open link - ${store} with current version ${VERSION.number}`, failure)
    })
  }

  return { handleUpgrade, handleCloseModal, isModalVisible }
}

export const HomeUpgradeComponent = ({ isReadyToShow }: { isReadyToShow: boolean }) => {
  const { handleUpgrade, handleCloseModal, isModalVisible } = useUpgradeAppModalHandler(isReadyToShow)
  // The dialog must not stand over a partner's promotion, or whatever else has come to cover the page.
  const isFocused = useIsFocused()
  return (
    isModalVisible &&
    isFocused && <UpgradeModal isModalVisible close={handleCloseModal} handleUpgrade={handleUpgrade} />
  )
}
