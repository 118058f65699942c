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

const findSort = (sort: SelectedSort) => SORTS.find(({ id }) => id === sort)

export const getSortTitle = (sort: SelectedSort) => findSort(sort)?.title ?? ''

export const getFilteredItems = (sort: SelectedSort, items: ReturnProductRecord[]) => {
  const stateCode = findSort(sort)?.stateCode
  return stateCode ? items.filter((item) => item.stateCode === stateCode) : items
}
