import { useEffect } from 'react'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { NotificationGroup } from '@/api/records/notification'
import { trySending } from '@/api/trySending'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import { PromiseStatus } from '@/core/results'
import { DataGroup, SETTINGS, useNotificationData } from '@/data/notifications'
import type { ScreenProps } from '@/navigation/routes'
import { getUserOrderDetailNavigationState } from '@/shop/order/getUserOrderDetailNavigationState'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { sizes } from '@/theme/tokens'
import { NotificationList } from './NotificationList'

const PADDING = { top: sizes.screenHorizontalPadding / 2 }

export const NotificationPage = ({ navigation }: ScreenProps<'RootNotification'>) => {
  const openProduct = useOpenProduct()
  const notifications = useNotificationData(SETTINGS.ORDERS_AND_WATCHDOGS)
  const isEmpty = notifications.data?.items.length === 0
  useMarkingReadOnLeave(navigation, notifications.mutate)

  const open = (group: NotificationGroup, documentId: string) => {
    if (group === DataGroup.ORDER) {
      const state = getUserOrderDetailNavigationState(documentId)
      navigation.navigate('RootTabNavigator', { screen: 'UserTab', params: { state } })
    } else if (group === DataGroup.WATCHDOG) {
      openProduct({ id: documentId })
    }
  }

  return (
    <PageContainer
      swr={notifications}
      isForCustomers
      fullscreen
      padding={PADDING}
      scrollable={!isEmpty}
      testID="testIDNotificationPage"
    >
      {isEmpty ? (
        <Empty title="Zde uvidíte vaše oznámení" action="home" fullscreen={false} />
      ) : (
        <NotificationList items={notifications.data?.items} onNotificationPress={open} />
      )}
    </PageContainer>
  )
}

const markAllRead = async (reread: () => Promise<unknown>) => {
  const result = await trySending(REQUEST_API.READ_NOTIFICATIONS(), '')
  // After a failure they stay unread until the page is left the next time.
  if (result.status === PromiseStatus.SUCCESS) {
    await reread()
  }
}

/** Marks all notifications as read when the customer leaves the page. Covering it with another page is not leaving. */
const useMarkingReadOnLeave = (
  navigation: ScreenProps<'RootNotification'>['navigation'],
  reread: () => Promise<unknown>,
) => {
  const isLoggedIn = useIsLoggedIn()

  useEffect(
    () => navigation.addListener('beforeRemove', () => void (isLoggedIn && markAllRead(reread))),
    [navigation, isLoggedIn, reread],
  )
}
