import type { SellingState } from '@/api/records/product'

export const isProductSaleAble = (sellingState?: SellingState) =>
  sellingState === 'SALEABLE' || sellingState === 'PREORDER_KNOWN_PRICE'
