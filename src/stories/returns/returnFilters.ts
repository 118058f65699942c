import { type ReturnProductRecord, ReturnProductStateCodeEnum } from './returnRecords'

const { CANCELLED, IN_PROGRESS, NEW, FINISHED } = ReturnProductStateCodeEnum

/** In the order offered. The first one keeps every state. */
export const SORTS = [
  { id: 'ALL', title: 'Všechny', stateCode: undefined },
  { id: 'CANCELLED', title: 'Zrušené', stateCode: CANCELLED },
  { id: 'INPROGRESS', title: 'Probíhající', stateCode: IN_PROGRESS },
  { id: 'NEW', title: 'Nové', stateCode: NEW },
  { id: 'FINISHED', title: 'Vyřízené', stateCode: FINISHED },
] as const

export type SelectedSort = (typeof SORTS)[number]['id']

export const getFilteredItems = (sort: SelectedSort, items: ReturnProductRecord[]) => {
  const stateCode = SORTS.find(({ id }) => id === sort)?.stateCode
  return stateCode ? items.filter((item) => item.stateCode === stateCode) : items
}
