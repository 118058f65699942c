import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { getMyRyxComplaintMenuItems } from './accountMenus'

type MyRyxComplaintsPageProps = { items: Parameters<typeof getMyRyxComplaintMenuItems>[0] }

export const MyRyxComplaintsPage = ({ items }: MyRyxComplaintsPageProps) => (
  <MenuItems items={getMyRyxComplaintMenuItems(items)} />
)

/** The page of the route: says where the rows lead. */
export const MyRyxComplaintsPageContainer = ({ navigation }: ScreenProps<'ComplaintsMenu'>) => (
  <Template padding animate={false}>
    <MyRyxComplaintsPage
      items={{
        complaintProductListPage: { onPress: () => navigation.navigate('ComplaintProductListPage') },
        complaintList: { onPress: () => navigation.navigate('ComplaintList') },
      }}
    />
  </Template>
)
