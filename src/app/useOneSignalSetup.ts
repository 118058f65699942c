import { useEffect } from 'react'
import { log } from '@/core/log'
import { VERSION } from '@/core/system'
import { useUserDataInContext } from '@/data/userData'
import { push } from '@/platform/services/push'
import { PERMISSION_ASK_STATUS } from '@/state/customer/createNotificationStateSlice'
import {
  useNotificationInitialize,
  useNotificationIsPushEnabled,
  useNotificationPermissionAskStatus,
  useNotificationResolvePermissions,
  useNotificationSetPerm,
} from '@/state/customer/notificationHooks'

const MOST_DETAILED = 6
const OFF = 0

const startPush = async (alias: string, initialize: (alias: string) => Promise<void>) => {
  if (VERSION.isDev) {
    push.setLogLevel(MOST_DETAILED, OFF)
  }
  try {
    await initialize(alias)
  } catch (failure) {
    void log.error('Push notifications could not be set up', failure)
  }
}

const askPermission = async (resolve: () => Promise<void>) => {
  try {
    await Promise.all([resolve(), push.askPermission()])
  } catch (failure) {
    void log.error('The customer could not be asked for notifications', failure)
  }
}

/** Introduces the signed-in customer to the push service, and lets the system ask for notifications once. */
export const useOneSignalSetup = () => {
  const alias = useUserDataInContext().data?.alias
  const initialize = useNotificationInitialize()
  const setIsPermEnabled = useNotificationSetPerm()
  const isPushEnabled = useNotificationIsPushEnabled()
  const isUndecided = useNotificationPermissionAskStatus() === PERMISSION_ASK_STATUS.NOT_DETERMINED
  const shouldAsk = isUndecided && isPushEnabled
  const resolvePermission = useNotificationResolvePermissions()

  useEffect(() => {
    if (!alias) {
      return
    }
    void startPush(alias, initialize)
    return push.addPermissionObserver(setIsPermEnabled)
  }, [alias, initialize, setIsPermEnabled])

  useEffect(() => {
    if (alias && shouldAsk) {
      void askPermission(resolvePermission)
    }
  }, [alias, shouldAsk, resolvePermission])
}
