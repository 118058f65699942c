import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { NotificationGroup, NotificationItem, NotificationsData } from '@/api/records/notification'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApiInScreen } from './reading/useApi'

export const DataGroup = { ORDER: 'ORDER', WATCHDOG: 'WATCHDOG' } as const satisfies Record<string, NotificationGroup>

type NotificationSettings = { groups: NotificationGroup[] }

export const SETTINGS = {
  ORDERS: { groups: [DataGroup.ORDER] },
  ORDERS_AND_WATCHDOGS: { groups: [DataGroup.ORDER, DataGroup.WATCHDOG] },
} satisfies Record<string, NotificationSettings>

/** No selection of groups keeps them all. */
export const filterData = (data?: NotificationsData, settings?: NotificationSettings) =>
  data && {
    ...data,
    items: getRecords(data.items).filter(({ group }) => !settings?.groups.length || settings.groups.includes(group)),
  }

export const getUnreadNotificationCount = (items: NotificationItem[] = []) => items.filter(({ read }) => !read).length

export const useNotificationData = (settings?: NotificationSettings) => {
  const notifications = useApiInScreen(CACHED_API.NOTIFICATIONS, useIsLoggedIn())
  return { ...notifications, data: filterData(notifications.data, settings) }
}

const IN_BACKGROUND = inBackground(CACHED_API.NOTIFICATIONS)

const useItemsInBackground = (settings: NotificationSettings) =>
  filterData(useApiInScreen(IN_BACKGROUND, useIsLoggedIn()).data, settings)?.items

/** @public Unused so far. Counts all of them, read ones too. */
export const useNotificationCount = (settings: NotificationSettings) => useItemsInBackground(settings)?.length

export const useNotificationUnreadCount = (settings: NotificationSettings) =>
  getUnreadNotificationCount(useItemsInBackground(settings))
