import { useEffect } from 'react'
import { log } from '@/core/log'
import { VERSION } from '@/core/system'
import { useUserDataInContext } from '@/data/userData'
import { push } from '@/platform/services/push'
import { SETTINGS } from '@/platform/system/settings'
import { useNotificationInitialize, useNotificationSetPerm } from '@/state/customer/notificationHooks'

const MOST_DETAILED = 6
const OFF = 0

const startPush = async (alias: string, initialize: (alias: string) => Promise<void>) => {
  if (VERSION.isDev) {
    push.setLogLevel(MOST_DETAILED, OFF)
  }
  try {
    await push.initialize(SETTINGS.pushAppId)
    await initialize(alias)
  } catch (failure) {
    void log.error('Push notifications could not be set up', failure)
  }
}

/** Introduces the signed-in customer to the push service. */
export const useOneSignalSetup = () => {
  const alias = useUserDataInContext().data?.alias
  const initialize = useNotificationInitialize()
  const setIsPermEnabled = useNotificationSetPerm()

  useEffect(() => {
    if (!alias) {
      return
    }
    void startPush(alias, initialize)
    return push.addPermissionObserver(setIsPermEnabled)
  }, [alias, initialize, setIsPermEnabled])
}
