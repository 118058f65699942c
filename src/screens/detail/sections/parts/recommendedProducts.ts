import type { RecommendedGroup } from '@/api/records/productDetail'
import { getProducts } from '@/shop/product/getProducts'
import {
  useRelatedAutoProductsData,
  useRelatedDocumentGroupProductsData,
  useRelatedProductsData,
} from '@/shop/product/productData'

/** The products of a document group, by its id, or those that go with a product, by the product's. Only one read is made. */
export const useRecommendedProducts = (type: RecommendedGroup['type'], id?: string | null, isInBackground = false) => {
  const getId = (wanted: RecommendedGroup['type']) => (type === wanted && id ? id : undefined)
  const documentGroup = useRelatedDocumentGroupProductsData(getId('DOCUMENT_GROUP'), isInBackground)
  const related = useRelatedProductsData(getId('RELATED'), isInBackground)
  const imported = useRelatedAutoProductsData(getId('RELATED_AUTOMATIC_IMPORTED'), isInBackground)

  if (type === 'DOCUMENT_GROUP') {
    return { read: documentGroup, products: getProducts(documentGroup.data?.items) }
  }
  const read = type === 'RELATED' ? related : imported
  return { read, products: getProducts(read.data) }
}
