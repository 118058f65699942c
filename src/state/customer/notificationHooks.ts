import { useStore } from '../store/useStore'

export const useNotificationIsPushEnabled = () => useStore((state) => state.notifications.isPushEnabled)
export const useNotificationIsPermEnabled = () => useStore((state) => state.notifications.isPermEnabled)
export const useNotificationPermissionAskStatus = () => useStore((state) => state.notifications.permissionAskStatus)
export const useNotificationInitialize = () => useStore((state) => state.notifications.initialize)
/** @public Unused so far. Only notes the choice: `switchPush` tells the push service too. */
export const useNotificationSetPush = () => useStore((state) => state.notifications.setIsPushEnabled)
export const useNotificationSetPerm = () => useStore((state) => state.notifications.setIsPermEnabled)
export const useNotificationResolvePermissions = () => useStore((state) => state.notifications.resolvePushPermission)
