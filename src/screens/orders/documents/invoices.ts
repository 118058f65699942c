import { CACHED_API, type InvoiceFilter } from '@/api/CACHED_API'
import { useRecordList } from '@/components/lists/useRecordList'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const INITIAL_PAGE_SIZE = 10

export const INVOICE_FILTERS: Record<InvoiceFilter, { id: InvoiceFilter; title: string }> = {
  ALL: { id: 'ALL', title: 'Všechny faktury' },
  UNPAID: { id: 'UNPAID', title: 'Nezaplacené' },
  AFTER_DUE_DATE: { id: 'AFTER_DUE_DATE', title: 'Po splatnosti' },
}

const BILL_TYPES = new Map([
  ['ADVANCE_INVOICE', 'Záloha'],
  ['CREDIT_NOTE', 'Dobropis'],
  ['PENALTY', 'Penále'],
  ['NORMAL_INVOICE', 'Faktura'],
])

export const transformBillTypeToText = (type = '') => BILL_TYPES.get(type) ?? '-'

export const useUserInvoicesInfinite = (filter: InvoiceFilter) =>
  useRecordList(CACHED_API.USER_INVOICES, { pageSize: INITIAL_PAGE_SIZE }, useIsLoggedIn(), filter)
