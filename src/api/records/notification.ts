export type NotificationGroup = 'ORDER' | 'WATCHDOG'

export type NotificationItem = {
  id: string
  group: NotificationGroup
  /** The order's id, or the product's for a watchdog. */
  documentId: string
  /** HTML tags in it mark the highlighted stretches. */
  content: string
  /** Epoch milliseconds. */
  sent: number
  read: boolean
}

export type NotificationsData = {
  items: NotificationItem[]
}
