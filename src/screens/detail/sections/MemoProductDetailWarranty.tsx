import { createLatePart } from '@/components/page/createLatePart'
import type { SectionProps } from '../page/section'
import { ProductDetailSection } from './parts/ProductDetailSection'

// The code that draws HTML is large, and the top of the page must not wait for it.
const WarrantyNote = createLatePart(async () => (await import('./WarrantyNote')).WarrantyNote)

export const MemoProductDetailWarranty = ({ detail }: SectionProps) => (
  <ProductDetailSection>
    <WarrantyNote warrantyNote={detail.product.warrantyNote} />
  </ProductDetailSection>
)
