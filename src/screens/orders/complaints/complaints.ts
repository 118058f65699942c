import { CACHED_API, type SelectedComplaintsHeaderFilter } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import { defaultPageable } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import type { ListApi } from '@/components/lists/usePagedList'
import { useRecordList } from '@/components/lists/useRecordList'
import { POPUP } from '@/core/Popup'
import { SEARCH_FETCHER_CONFIG } from '@/data/reading/fetcherConfig'
import { useApiInScreen } from '@/data/reading/useApi'
import type { FormParts } from '@/platform/network/http.types'
import { useIsLoggedIn } from '@/state/session/authHooks'

const COMPLAINT_LIST = { pageSize: defaultPageable.pageSize, startsAnew: true }

export const useGetComplaintsData = (filter: SelectedComplaintsHeaderFilter) =>
  useRecordList(CACHED_API.COMPLAINTS, COMPLAINT_LIST, useIsLoggedIn(), filter)

const PURCHASES_API: ListApi<ComplainableProductRecord, [query: string, signedIn: boolean]> = {
  ...CACHED_API.COMPLAINABLE_PRODUCTS,
  url: (pageable, query, signedIn) => CACHED_API.COMPLAINABLE_PRODUCTS.url(query, signedIn, pageable),
  fetcherConfig: SEARCH_FETCHER_CONFIG,
}

/** What the customer has bought and can claim; an empty text finds all. */
export const useComplainableProductsInfiniteData = (searchText: string) =>
  useRecordList(PURCHASES_API, COMPLAINT_LIST, searchText, useIsLoggedIn())

export const useComplaintsData = () => useApiInScreen(CACHED_API.COMPLAINT, useIsLoggedIn())

/** Files a complaint of a product. The known complaints tell afterwards whether one without a clear answer has arrived. */
export const useCreateComplaint = (productId: string) => {
  const complaints = useComplaintsData()

  return async (form: FormParts) => {
    const result = await trySending(REQUEST_API.SEND_COMPLAINT(), POPUP.createComplaintError, {
      form,
      isCreated: noteRecords(complaints, ({ items }) =>
        getRecords(items).flatMap(({ rmaId, product }) => (product?.id === productId ? rmaId : [])),
      ),
    })
    void reread(CACHED_API.COMPLAINT)
    return result
  }
}
