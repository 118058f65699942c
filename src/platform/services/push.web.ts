import { PUSH_PERMISSION_EVENT, playCall, recordCall } from '../testPhone/testPhone.web'
import type { Push, PushDeviceState } from './push.types'

const STORAGE_KEY = 'ryxPhone.push'

// The service and the system remember these, not the application.
const readState = (): PushDeviceState => {
  const text = localStorage.getItem(STORAGE_KEY)
  return text ? JSON.parse(text) : { isPushDisabled: false, hasNotificationPermission: false }
}
const changeState = (change: Partial<PushDeviceState>) =>
  localStorage.setItem(STORAGE_KEY, JSON.stringify({ ...readState(), ...change }))

const observers = new Set<(isAllowed: boolean) => void>()

const changePermission = (isAllowed: boolean) => {
  if (readState().hasNotificationPermission === isAllowed) return
  changeState({ hasNotificationPermission: isAllowed })
  for (const observer of observers) observer(isAllowed)
}
addEventListener(PUSH_PERMISSION_EVENT, (event) => {
  if (event instanceof CustomEvent) changePermission(event.detail === true)
})

export const push: Push = {
  login: async (externalId) => {
    await playCall('push.login', externalId, () => undefined)
  },
  logout: async () => {
    await playCall('push.logout', undefined, () => undefined)
  },
  getDeviceState: async () => readState(),
  setEnabled: async (isEnabled) => {
    recordCall('push.setEnabled', isEnabled)
    changeState({ isPushDisabled: !isEnabled })
  },
  askPermission: async () => {
    const isAllowed = (await playCall('push.askPermission', undefined, () => true)) ?? false
    changePermission(isAllowed)
    return isAllowed
  },
  addPermissionObserver: (listener) => {
    observers.add(listener)
    return () => observers.delete(listener)
  },
  removePermissionObservers: () => observers.clear(),
  setLogLevel: (console, alert) => recordCall('push.setLogLevel', { console, alert }),
}
