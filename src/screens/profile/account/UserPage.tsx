import type { UserData } from '@/api/records/user'
import { PageContainer } from '@/components/page/PageContainer'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { useUserData } from '@/data/userData'
import type { ScreenProps } from '@/navigation/routes'
import { useLogout } from '@/state/session/authHooks'
import { MyRyxAuthorizedPage } from './MyRyxAuthorizedPage'
import { getInfoMenuActions, type OpenRoute } from './menus/infoMenuActions'
import { useBadgeCount } from './menus/menuCounts'

/** With only one of the two names, none is shown: the e-mail address below will do. */
const getFullName = ({ firstName, lastName }: UserData) => (firstName && lastName ? `${firstName} ${lastName}` : '')

const useRyxMenuItems = (open: OpenRoute, { menuItems, bonusPoints }: Partial<UserData> = {}) => {
  const getBadgeCount = useBadgeCount(menuItems)
  return {
    orders: { onPress: () => open('Orders'), badge: getBadgeCount('ORDERS'), type: 'classic' as const },
    'my-purchases': { onPress: () => open('MyPurchases') },
    complaintsMenu: { onPress: () => open('ComplaintsMenu') },
    'my-content': { onPress: () => open('MyContent') },
    'bonus-club': { onPress: () => open('BonusClub'), badge: bonusPoints ?? undefined, type: 'bonusClub' as const },
    settings: { onPress: () => open('Settings') },
    privacy: { onPress: () => open('Privacy') },
  }
}

export const UserPage = ({ navigation }: ScreenProps<'UserRyx'>) => {
  const user = useUserData()
  const logout = useLogout()
  const { openLink } = useInAppBrowser()
  const { data } = user
  const ryxItems = useRyxMenuItems(navigation.navigate, data)

  return (
    <PageContainer
      swr={user}
      isForCustomers
      fullscreen
      scrollable
      animate={false}
      testID="testIDMyRyxAuthorizedPageScrollView"
    >
      {data && (
        <MyRyxAuthorizedPage
          ryxItems={ryxItems}
          infoItems={getInfoMenuActions(navigation.navigate, openLink)}
          onLogoutPress={logout}
          userName={getFullName(data)}
          email={data.email}
          alias={data.alias}
          avatarUri={data.avatar}
        />
      )}
    </PageContainer>
  )
}
