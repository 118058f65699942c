import type { SelectedComplaintsHeaderFilter } from '@/api/CACHED_API'
import type { ComplaintRecord, StateCodeEnum } from '@/api/records/afterSales'
import { getCountWord } from '@/core/texts'

type ComplaintList = { title: string; one: string; few: string; many: string }

/** The lists by their paths, in the order in which they are offered, with the words for their complaints. */
const LISTS: Record<SelectedComplaintsHeaderFilter, ComplaintList> = {
  rma: { title: 'Všechny reklamace', one: 'reklamace', few: 'reklamace', many: 'reklamací' },
  'rma/cancelled': {
    title: 'Zrušené reklamace',
    one: 'zrušená reklamace',
    few: 'zrušené reklamace',
    many: 'zrušených reklamací',
  },
  'rma/sent-to-service': {
    title: 'Reklamace v běhu',
    one: 'probíhající reklamace',
    few: 'probíhající reklamace',
    many: 'probíhajících reklamací',
  },
  'rma/new': { title: 'Nová reklamace', one: 'nová reklamace', few: 'nové reklamace', many: 'nových reklamací' },
  'rma/finished': {
    title: 'Vyřízené reklamace',
    one: 'vyřízená reklamace',
    few: 'vyřízené reklamace',
    many: 'vyřízených reklamací',
  },
}

export const complaints = (Object.keys(LISTS) as SelectedComplaintsHeaderFilter[]).map((id) => ({
  id,
  title: LISTS[id].title,
}))

export const getEmptyComponentTitle = (path: SelectedComplaintsHeaderFilter) => `Nemáte žádné ${LISTS[path].few}`

export const complaintCountHandler = (path: SelectedComplaintsHeaderFilter, total?: number) => {
  const { one, few, many } = LISTS[path]
  return total === undefined ? `Žádné ${few}` : `${total} ${getCountWord(total, one, few, many)}`
}

/** A cancelled complaint is neither active nor finished. */
export const ActiveStateCodes: StateCodeEnum[] = ['NEW', 'SENT_TO_SERVICE', 'RECEIVED_FROM_SERVICE']

/** @public Unused so far. */
export const FinishedStateCodes: StateCodeEnum[] = [
  'FINISHED',
  'FINISHED_ACCEPTED',
  'FINISHED_NON_ACCEPTED',
  'ACCEPTED_FROM_CUSTOMER',
]

/** @public Unused so far. */
export const getActiveComplaintsCount = (complaints?: readonly Pick<ComplaintRecord, 'statecode'>[] | null) =>
  complaints?.length ? complaints.filter(({ statecode }) => ActiveStateCodes.includes(statecode)).length : undefined
