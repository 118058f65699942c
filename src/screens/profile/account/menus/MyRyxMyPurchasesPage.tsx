import { CACHED_API, type VoucherFlag } from '@/api/CACHED_API'
import { defaultPageable, type PagerInfo } from '@/api/paging'
import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import { useGettingKey, useInfiniteApi } from '@/data/reading/useInfiniteApi'
import type { ScreenProps } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { getMyRyxMyPurchasesMenuItems } from './accountMenus'

const useInsurancesData = () =>
  useInfiniteApi(useGettingKey(defaultPageable, CACHED_API.INSURANCES, useIsLoggedIn()), CACHED_API.INSURANCES)

const useUserVouchersInfinite = (flag: VoucherFlag) =>
  useInfiniteApi(
    useGettingKey(defaultPageable, CACHED_API.USER_VOUCHERS, useIsLoggedIn(), flag),
    CACHED_API.USER_VOUCHERS,
  )

/** How many records a paged read has in all; nothing before its first page has arrived. */
const getItemsTotal = (pages?: { pager?: PagerInfo }[]) => pages?.[0]?.pager?.itemsTotal

type MyRyxMyPurchasesPageProps = { items: Parameters<typeof getMyRyxMyPurchasesMenuItems>[0] }

export const MyRyxMyPurchasesPage = ({ items }: MyRyxMyPurchasesPageProps) => (
  <MenuItems items={getMyRyxMyPurchasesMenuItems(items)} />
)

/** The page of the route: says where the rows lead. */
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
