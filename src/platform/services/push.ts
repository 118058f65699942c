import { type LogLevel, OneSignal } from 'react-native-onesignal'
import type { Push } from './push.types'

type Listener = (isAllowed: boolean) => void
const observers = new Set<Listener>()

const removeObserver = (listener: Listener) => {
  OneSignal.Notifications.removeEventListener('permissionChange', listener)
  observers.delete(listener)
}

export const push: Push = {
  initialize: async (appId) => OneSignal.initialize(appId),
  login: async (externalId) => OneSignal.login(externalId),
  logout: async () => OneSignal.logout(),

  getDeviceState: async () => {
    // The service gives the device an id once it has registered it.
    if (!(await OneSignal.User.pushSubscription.getIdAsync())) return null
    return {
      isPushDisabled: !(await OneSignal.User.pushSubscription.getOptedInAsync()),
      hasNotificationPermission: await OneSignal.Notifications.getPermissionAsync(),
    }
  },

  setEnabled: async (isEnabled) => {
    if (isEnabled) OneSignal.User.pushSubscription.optIn()
    else OneSignal.User.pushSubscription.optOut()
  },

  askPermission: () => OneSignal.Notifications.requestPermission(true),

  addPermissionObserver: (listener) => {
    observers.add(listener)
    OneSignal.Notifications.addEventListener('permissionChange', listener)
    return () => removeObserver(listener)
  },

  removePermissionObservers: () => observers.forEach(removeObserver),

  setLogLevel: (console, alert) => {
    OneSignal.Debug.setLogLevel(console satisfies LogLevel)
    OneSignal.Debug.setAlertLevel(alert satisfies LogLevel)
  },
}
