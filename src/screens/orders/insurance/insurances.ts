import { CACHED_API } from '@/api/CACHED_API'
import type { InsuranceContractRecord } from '@/api/records/afterSales'
import { type RecordListRead, useRecordList } from '@/components/lists/useRecordList'
import type { ScreenProps } from '@/navigation/routes'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useSearchedList } from '../useSearchedList'

export const INSURANCES_PAGE_SIZE = 20
const PAGE = { pageSize: INSURANCES_PAGE_SIZE }

export const useInsuranceContracts = () => useRecordList(CACHED_API.INSURANCES, PAGE, useIsLoggedIn())

/** Nothing is read for an empty text. */
export const useSearchInsurancesData = (searchText: string) =>
  useSearchedList(CACHED_API.SEARCH_INSURANCES, PAGE, searchText)

type Navigation = ScreenProps<'Insurances' | 'InsurancesSearch'>['navigation']

/** What both pages hand to their list. */
export const useListProps = (
  { read, isLoadingMore, handle, reading, showPage }: RecordListRead<InsuranceContractRecord>,
  { navigate }: Navigation,
) => ({
  pagedRead: { ...read, isValidating: isLoadingMore },
  reading,
  contractListHandle: handle,
  isPagerVisible: !reading.isOutdated,
  onPageChange: showPage,
  productDetailHandler: useOpenProduct(),
  orderDetailHandler: (id: string, number: string) =>
    navigate('OrderDetail', { order: { id, number }, goBackPermitted: true }),
})
