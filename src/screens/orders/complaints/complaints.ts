import { CACHED_API, type SelectedComplaintsHeaderFilter } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { defaultPageable } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { useRecordList } from '@/components/lists/useRecordList'
import { POPUP } from '@/core/Popup'
import { readFromShop } from '@/data/reading/readFromShop'
import type { FormParts } from '@/platform/network/http.types'
import { useIsLoggedIn } from '@/state/session/authHooks'

const COMPLAINT_LIST = { pageSize: defaultPageable.pageSize }

export const useGetComplaintsData = (filter: SelectedComplaintsHeaderFilter) =>
  useRecordList(CACHED_API.COMPLAINTS, COMPLAINT_LIST, useIsLoggedIn(), filter)

/** What the customer has bought and can claim; an empty text finds all. */
export const useComplainableProductsInfiniteData = (searchText: string) =>
  useRecordList(CACHED_API.COMPLAINABLE_PRODUCTS, COMPLAINT_LIST, useIsLoggedIn(), searchText)

/** A complaint is about one piece of a product, so the serial number belongs to its subject. */
export const getComplaintSubject = ({ deliveryRowId, serialNumbers }: ComplainableProductRecord) =>
  `complaint ${deliveryRowId} ${serialNumbers[0]}`

/**
 * The shop's list names only the product of a complaint. Complaints about two pieces of it look alike there, and must
 * not be confused.
 */
export const createComplaint = async (purchase: ComplainableProductRecord, form: FormParts) => {
  const { id } = purchase.product
  const result = await trySending(REQUEST_API.SEND_COMPLAINT(), POPUP.createComplaintError, {
    form,
    subject: getComplaintSubject(purchase),
    created: {
      lookalikes: `complaint of ${id}`,
      findIds: async () => {
        const { items } = await readFromShop(CACHED_API.COMPLAINT, true)
        return getRecords(items).flatMap((known) => (known.product?.id === id ? known.rmaId : []))
      },
    },
  })
  void reread(CACHED_API.COMPLAINT)
  return result
}
