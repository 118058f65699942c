/** A cancelled complaint is in neither group. */
export const ActiveStateCodes = ['NEW', 'SENT_TO_SERVICE', 'RECEIVED_FROM_SERVICE']

export const FinishedStateCodes = ['FINISHED', 'FINISHED_ACCEPTED', 'FINISHED_NON_ACCEPTED', 'ACCEPTED_FROM_CUSTOMER']

/** Nothing instead of 0 without complaints: a menu then shows no count at all. */
export const getActiveComplaintsCount = (complaints?: readonly { statecode: string }[] | null) =>
  complaints?.length ? complaints.filter(({ statecode }) => ActiveStateCodes.includes(statecode)).length : undefined
