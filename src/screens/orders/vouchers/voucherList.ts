import { CACHED_API, type VoucherFlag } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import { useRecordList } from '@/components/lists/useRecordList'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const VOUCHER_FILTERS: Record<VoucherFlag, { id: VoucherFlag; title: string; testID?: string }> = {
  ALL: { id: 'ALL', title: 'Všechny kupóny' },
  WAITING: { id: 'WAITING', title: 'Čekající na ověření' },
  FUTURE: { id: 'FUTURE', title: 'Platné v budoucnu' },
  ASSIGNED: { id: 'ASSIGNED', title: 'Uplatnitelné' },
  EXPIRED: { id: 'EXPIRED', title: 'Propáslé' },
  USED: { id: 'USED', title: 'Uplatněné', testID: 'testIDUsedVoucherButton' },
  CANCELLED: { id: 'CANCELLED', title: 'Zrušené', testID: 'testIDCancelledVoucherButton' },
}

export const useVoucherList = (flag: VoucherFlag) =>
  useRecordList(CACHED_API.USER_VOUCHERS, { pageSize: defaultPageable.pageSize }, useIsLoggedIn(), flag)
