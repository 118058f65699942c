import { IconNotification } from '@/components/icons/icons'
import { SETTINGS, useNotificationUnreadCount } from '@/data/notifications'
import { EmptyPlaceholderIcon, HeaderIcon } from '@/shop/header/HeaderIcon'
import { useIsLoggedIn } from '@/state/session/authHooks'

type NotificationButtonProps = { showEmptyIfNotLoggedIn?: boolean; onPress: () => void; isInPlimMag?: boolean }

export const NotificationButton = ({
  showEmptyIfNotLoggedIn = false,
  onPress,
  isInPlimMag = false,
}: NotificationButtonProps) => {
  const isLoggedIn = useIsLoggedIn()
  const unread = useNotificationUnreadCount(SETTINGS.ORDERS_AND_WATCHDOGS)

  if (showEmptyIfNotLoggedIn && !isLoggedIn) return <EmptyPlaceholderIcon />
  return (
    <HeaderIcon icon={IconNotification} label="Oznámení" onPress={onPress} value={unread} isInPlimMag={isInPlimMag} />
  )
}
