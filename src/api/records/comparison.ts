import type { SellingState } from './product'

export type ComparedProduct = {
  id: string
  name: string
  thumbUrl: string
  saleableFrom?: number
  timeLimitedOffer: boolean
  normalPrice: number
  actionPrice?: number
  sellingState: SellingState
}

export type CompareProductGroup = {
  groupId: number
  count: number
  title: string
}

export type CompareParameter = {
  id: string
  title: string
}

export type CompareParamsProduct = {
  id: string
  title: string
  pictureUrl: string
  saleableFrom?: number
  timeLimitedOffer: boolean
}

/** The first entry covers all compared products, each further one a single product group. */
export type CompareParamsGroup = {
  productGroups: CompareProductGroup[]
  techParamGroupNames: string[]
  techParamsHierarchy: Record<string, CompareParameter[]>
  /** Product id → parameter id → value. */
  techParamsValues: Record<string, Record<string, string | null>>
  techSameParamValues: Record<string, boolean>
  onlySameParamsInGroupMap: Record<string, boolean>
  products: CompareParamsProduct[]
}
