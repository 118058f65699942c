import type { ProductDetailResponse } from '@/api/records/productDetail'

/** Each section of the product page takes what it draws from the page's record. */
export type SectionProps = { detail: ProductDetailResponse }

export type PageProps = SectionProps & {
  /** The record holds only what was known before the product was read. */
  isPreview: boolean
}
