import { CACHED_API } from '@/api/CACHED_API'
import type { DeliveryNoteRecord } from '@/api/records/afterSales'
import { type RecordListRead, useRecordList } from '@/components/lists/useRecordList'
import { TimeUtils } from '@/core/TimeUtils'
import type { ScreenProps } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useSearchedList } from '../useSearchedList'
import { useShare } from './useShare'

const NOTES_PAGE = { pageSize: 10 }

export const useUserDeliveryNotesInfinite = () =>
  useRecordList(CACHED_API.USER_DELIVERY_NOTES, NOTES_PAGE, useIsLoggedIn())

/** An empty text finds all. */
export const useUserDeliverySearchNotesInfinite = (searchText: string) =>
  useSearchedList(CACHED_API.USER_DELIVERY_SEARCH_NOTES, NOTES_PAGE, searchText)

/** A note as its tile shows it: the date as a text, and where presses lead. */
export type PreparedNote = Omit<DeliveryNoteRecord, 'date'> & {
  date: string
  onCodePress?: (code: string) => void
  onOrderPress?: (orderId: string) => void
  onInvoicePress?: (invoiceCode: string) => void
}

type Navigation = ScreenProps<'UserDeliveryNotes' | 'UserDeliverySearchNotes'>['navigation']

/** What both pages hand to their list. */
export const useNoteListProps = (
  { items, pager, showPage, handle, reading }: RecordListRead<DeliveryNoteRecord>,
  { navigate }: Navigation,
) => {
  const { shareDelivery, shareInvoice, isLoading } = useShare()
  const openOrder = (id: string) => navigate('OrderDetail', { order: { id }, goBackPermitted: true })

  const data = items.map(
    (note): PreparedNote => ({
      ...note,
      date: TimeUtils.getLocalDate(note.date),
      onCodePress: shareDelivery,
      onOrderPress: openOrder,
      onInvoicePress: shareInvoice,
    }),
  )
  return { data, pager, setPage: showPage, handle, reading, isCovered: isLoading }
}
