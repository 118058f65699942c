import { createLatePart } from '@/components/page/createLatePart'
import type { SectionProps } from '../page/section'
import { ProductDetailSection } from './parts/ProductDetailSection'

// What draws HTML is large, and the page's beginning must not wait for it.
const WarrantyNote = createLatePart(async () => (await import('./WarrantyNote')).WarrantyNote)

export const MemoProductDetailWarranty = ({ detail }: SectionProps) => (
  <ProductDetailSection>
    <WarrantyNote warrantyNote={detail.product.warrantyNote} />
  </ProductDetailSection>
)
