import { push } from '@/platform/services/push'
import { storage } from '@/platform/storage/storage'
import type { SliceBuilder } from '../store/SliceBuilder'

export enum PERMISSION_ASK_STATUS {
  /** Nothing decided yet. */
  IDLE = 'IDLE',
  /** The service is ready and the customer has not been asked. */
  NOT_DETERMINED = 'NOT DETERMINED',
  /** The customer has been asked and is not asked again. */
  RESOLVED = 'RESOLVED',
}

export const defaultPermissionAskStatus = PERMISSION_ASK_STATUS.IDLE

export const NOTIFICATION_STORAGE_KEY = {
  isPushEnabled: 'isPushEnabledKey',
  permissionAskStatus: 'permissionAskStatusKey',
}

export type NotificationSlice = {
  notifications: {
    /** The push service knows the signed-in customer. */
    isInitialized: boolean
    permissionAskStatus: PERMISSION_ASK_STATUS
    isPushEnabled?: boolean
    /** The system allows notifications. */
    isPermEnabled?: boolean
    initialize: (alias: string) => Promise<void>
    /** Remembers the choice only: the caller switches the service. */
    setIsPushEnabled: (isEnabled: boolean) => Promise<void>
    setIsPermEnabled: (isEnabled: boolean) => void
    resolvePushPermission: () => Promise<void>
  }
}

export const createNotificationStateSlice: SliceBuilder<NotificationSlice> = (set, get) => {
  let lastRun = 0

  const change = (changes: Partial<NotificationSlice['notifications']>) =>
    set(({ notifications }) => {
      Object.assign(notifications, changes)
    })

  return {
    notifications: {
      isInitialized: false,
      permissionAskStatus: defaultPermissionAskStatus,
      isPushEnabled: undefined,
      isPermEnabled: undefined,
      initialize: async (alias) => {
        if (get().notifications.isInitialized) {
          return
        }
        // Marked before the first wait, so that a second call meanwhile does nothing.
        change({ isInitialized: true })
        lastRun += 1
        const run = lastRun

        const isPushEnabled = !(await push.getDeviceState())?.isPushDisabled
        if (!isPushEnabled) {
          await push.setEnabled(false)
        }
        change({ isPushEnabled })

        const deviceState = await push.getDeviceState()
        change({ isPermEnabled: deviceState?.hasNotificationPermission })

        // The sign-out takes the mark away. The phone must not get the notifications of somebody who has left.
        if (run !== lastRun || !get().notifications.isInitialized) {
          return
        }
        await push.login(alias)
        if (get().notifications.permissionAskStatus === PERMISSION_ASK_STATUS.IDLE) {
          change({ permissionAskStatus: PERMISSION_ASK_STATUS.NOT_DETERMINED })
        }
      },
      setIsPushEnabled: async (isPushEnabled) => {
        if (get().notifications.isPushEnabled !== isPushEnabled) {
          change({ isPushEnabled })
          await storage.setItem(NOTIFICATION_STORAGE_KEY.isPushEnabled, JSON.stringify(isPushEnabled))
        }
      },
      setIsPermEnabled: (isPermEnabled) => change({ isPermEnabled }),
      resolvePushPermission: async () => {
        const permissionAskStatus = PERMISSION_ASK_STATUS.RESOLVED
        change({ permissionAskStatus })
        await storage.setItem(NOTIFICATION_STORAGE_KEY.permissionAskStatus, JSON.stringify(permissionAskStatus))
      },
    },
  }
}
