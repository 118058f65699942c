import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import { useUserData } from '@/data/userData'
import type { ScreenProps } from '@/navigation/routes'
import { getMyRyxSettingsMenuItems } from './accountMenus'
import { getAllCount } from './menuCounts'

type MyRyxSettingsPageProps = { items: Parameters<typeof getMyRyxSettingsMenuItems>[0] }

export const MyRyxSettingsPage = ({ items }: MyRyxSettingsPageProps) => (
  <MenuItems items={getMyRyxSettingsMenuItems(items)} />
)

/** The page of the route: says where the rows lead. */
export const MyRyxSettingsPageContainer = ({ navigation }: ScreenProps<'Settings'>) => {
  const { data } = useUserData()

  return (
    <Template padding animate={false}>
      <MyRyxSettingsPage
        items={{
          'billing-addresses': { onPress: () => navigation.navigate('RootBillingAddress') },
          'shipping-addresses': {
            onPress: () => navigation.navigate('DeliveryAddress'),
            badge: getAllCount(data?.menuItems, 'DELIVERY_ADDRESSES'),
            type: 'classic',
          },
          'additional-settings': { onPress: () => navigation.navigate('AdditionalSettings') },
        }}
      />
    </Template>
  )
}
