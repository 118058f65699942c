import type { ProductListItem } from '@/api/records/product'
import { isArray } from '@/core/lists'
import { isDefined } from '@/core/presence'

/** The fields that a tile reads, with their types. Those of the second table may be missing. */
const NEEDED = { id: 'string', name: 'string', normalPrice: 'number', priceInfo: 'object' } as const
const OPTIONAL = {
  thumbUrl: 'string',
  actionPrice: 'number',
  availability: 'string',
  pricePerMeasureUnit: 'string',
  averageRatingInPercent: 'number',
  ratingsCount: 'number',
  saleableFrom: 'number',
  saleableTo: 'number',
} as const

const needed = Object.entries(NEEDED) as [keyof typeof NEEDED, string][]
const optional = Object.entries(OPTIONAL) as [keyof typeof OPTIONAL, string][]

const canBeDrawn = (product?: ProductListItem | null): product is ProductListItem =>
  !!product &&
  needed.every(([field, type]) => isDefined(product[field]) && typeof product[field] === type) &&
  optional.every(([field, type]) => !isDefined(product[field]) || typeof product[field] === type) &&
  (!isDefined(product.actionTypes) || isArray(product.actionTypes))

/**
 * The products of an answer that a tile can show. Every list of products uses this: it leaves out an odd record, so the
 * tiles need no boundary of their own.
 */
export const getProducts = (products?: readonly (ProductListItem | null)[] | null) =>
  isArray(products) ? products.filter(canBeDrawn) : []
