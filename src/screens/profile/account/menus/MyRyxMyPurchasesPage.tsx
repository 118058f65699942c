import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { getItemsTotal, useInsurancesData, useUserVouchersInfinite } from '@/shop/documents/documents'
import { getMyRyxMyPurchasesMenuItems } from './accountMenus'

type MyRyxMyPurchasesPageProps = { items: Parameters<typeof getMyRyxMyPurchasesMenuItems>[0] }

export const MyRyxMyPurchasesPage = ({ items }: MyRyxMyPurchasesPageProps) => (
  <MenuItems items={getMyRyxMyPurchasesMenuItems(items)} />
)

export const MyRyxMyPurchasesPageContainer = ({ navigation }: ScreenProps<'MyPurchases'>) => {
  const insuranceCount = getItemsTotal(useInsurancesData().data)
  const voucherCount = getItemsTotal(useUserVouchersInfinite('ASSIGNED').data)

  return (
    <Template padding animate={false}>
      <MyRyxMyPurchasesPage
        items={{
          invoices: { onPress: () => navigation.navigate('UserInvoices') },
          'delivery-notes': { onPress: () => navigation.navigate('UserDeliveryNotes') },
          insurances: {
            onPress: () => navigation.navigate('Insurances'),
            badge: insuranceCount || undefined,
            type: 'classic',
          },
          vouchers: { onPress: () => navigation.navigate('Vouchers'), badge: voucherCount, type: 'classic' },
        }}
      />
    </Template>
  )
}
