import { CACHED_API, type VoucherFlag } from '@/api/CACHED_API'
import { defaultPageable, type PagerInfo } from '@/api/paging'
import { useGettingKey, useInfiniteApi } from '@/data/useInfiniteApi'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const useInsurancesData = (pageable = defaultPageable) =>
  useInfiniteApi(useGettingKey(pageable, CACHED_API.INSURANCES, useIsLoggedIn()), CACHED_API.INSURANCES)

export const useUserVouchersInfinite = (flag: VoucherFlag, pageable = defaultPageable) =>
  useInfiniteApi(useGettingKey(pageable, CACHED_API.USER_VOUCHERS, useIsLoggedIn(), flag), CACHED_API.USER_VOUCHERS)

/** How many records a paged read has in all; nothing before its first page has arrived. */
export const getItemsTotal = (pages?: { pager?: PagerInfo }[]) => pages?.[0]?.pager?.itemsTotal
