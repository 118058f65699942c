import { getRecords } from '@/api/getRecords'
import type { RecommendedGroup } from '@/api/records/productDetail'
import { isArray } from '@/core/lists'
import { getProducts } from '@/shop/product/getProducts'
import type { RecommendedProducts } from '@/shop/product/productData'

/** `answers` has the order of `groups`. Only a document group with at least two products gets a row. */
export const getCarousels = (
  groups?: readonly RecommendedGroup[] | null,
  answers: (RecommendedProducts | undefined)[] = [],
) =>
  getRecords(groups).flatMap(({ name, type }, index) => {
    const answer = answers[index]
    const products = type === 'DOCUMENT_GROUP' && answer && !isArray(answer) ? getProducts(answer.items) : []
    return products.length > 1 ? [{ name, products }] : []
  })
