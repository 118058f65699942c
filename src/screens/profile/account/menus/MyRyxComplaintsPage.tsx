import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { getMyRyxComplaintMenuItems } from './accountMenus'

export const MyRyxComplaintsPage = ({ navigation }: ScreenProps<'ComplaintsMenu'>) => (
  <Template padding animate={false}>
    <MenuItems
      items={getMyRyxComplaintMenuItems({
        complaintProductListPage: { onPress: () => navigation.navigate('ComplaintProductListPage') },
        complaintList: { onPress: () => navigation.navigate('ComplaintList') },
      })}
    />
  </Template>
)
