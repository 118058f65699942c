import type { SortDirection } from '@/api/paging'

export type CategorySort = {
  id: string
  sort: string
  text: string
  /** The name of the sort in the request for products. */
  value: string
  direction: SortDirection
}

export type TileVariant = 'ONE_HORIZONTAL' | 'TWO_VERTICAL'

export const DEFAULT_TILE_VARIANT: TileVariant = 'ONE_HORIZONTAL'

export const CATEGORY_SORTS = {
  DEFAULT: { id: 'DEFAULT', sort: 'DEFAULT', text: 'Doporučené', value: 'DEFAULT', direction: 'ASC' },
  PRICE_LOWEST: { id: 'PRICE_LOWEST', sort: 'PRICE_LOWEST', text: 'Nejlevnější', value: 'PRICE', direction: 'ASC' },
  PRICE_HIGHEST: { id: 'PRICE_HIGHEST', sort: 'PRICE_HIGHEST', text: 'Nejdražší', value: 'PRICE', direction: 'DESC' },
  NUMBER_OF_SALES: {
    id: 'NUMBER_OF_SALES',
    sort: 'NUMBER_OF_SALES',
    text: 'Nejprodávanější',
    value: 'NUMBER_OF_SALES',
    direction: 'DESC',
  },
  PUBLICATION_DATE: {
    id: 'PUBLICATION_DATE',
    sort: 'PUBLICATION_DATE',
    text: 'Nejnovější',
    value: 'PUBLICATION_DATE',
    direction: 'DESC',
  },
} as const satisfies Record<string, CategorySort>

export type CategorySortId = keyof typeof CATEGORY_SORTS

/** The sort of this build with the id of a stored one, whose text and value can be out of date. */
export const getOwnSort = ({ id }: CategorySort): CategorySort =>
  getAllCategorySorts().find((sort) => sort.id === id) ?? CATEGORY_SORTS.DEFAULT

export const getAllCategorySorts = () => Object.values(CATEGORY_SORTS)
