import { type LogLevel, OneSignal } from 'react-native-onesignal'
import { BUILD_SETTINGS } from '../system/settings'
import type { Push } from './push.types'

type Listener = (isAllowed: boolean) => void
const observers = new Set<Listener>()

let isStarted = false

/** On Android a call that comes before the service's start ends the application. */
const getService = () => {
  if (!isStarted) {
    OneSignal.initialize(BUILD_SETTINGS.pushAppId)
    isStarted = true
  }
  return OneSignal
}

const removeObserver = (listener: Listener) => {
  OneSignal.Notifications.removeEventListener('permissionChange', listener)
  observers.delete(listener)
}

export const push: Push = {
  login: async (externalId) => getService().login(externalId),
  logout: async () => getService().logout(),

  getDeviceState: async () => {
    const { User, Notifications } = getService()
    // The service gives the device an id once it has registered it.
    if (!(await User.pushSubscription.getIdAsync())) return null
    const hasNotificationPermission = await Notifications.getPermissionAsync()
    return {
      // "Opted in" is the customer's choice and the permission together, so without the latter it says nothing.
      isPushDisabled: hasNotificationPermission && !(await User.pushSubscription.getOptedInAsync()),
      hasNotificationPermission,
    }
  },

  setEnabled: async (isEnabled) => {
    const { pushSubscription } = getService().User
    if (isEnabled) pushSubscription.optIn()
    else pushSubscription.optOut()
  },

  askPermission: () => getService().Notifications.requestPermission(false),

  addPermissionObserver: (listener) => {
    observers.add(listener)
    getService().Notifications.addEventListener('permissionChange', listener)
    return () => removeObserver(listener)
  },

  removePermissionObservers: () => observers.forEach(removeObserver),

  setLogLevel: (console, alert) => {
    OneSignal.Debug.setLogLevel(console satisfies LogLevel)
    OneSignal.Debug.setAlertLevel(alert satisfies LogLevel)
  },
}
