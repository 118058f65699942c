import { getRecords } from '@/api/getRecords'
import type { HomepageSection } from '@/api/records/home'
import type { ProductListItem } from '@/api/records/product'
import { CATEGORY_SALES_TITLE_NAME } from '@/shop/category/salesCategory'
import { getProducts } from '@/shop/product/getProducts'

/** Marks the place of the time-limited offers among the sections. Customers never see this name. */
export const ACTION_OFFER_CAROUSEL_NAME = 'Denní, týdenní, víkendová nabídka'

export type ListSection = { id: string; products: ProductListItem[] }

const OFFERS: ListSection = { id: ACTION_OFFER_CAROUSEL_NAME, products: [] }
const SALES: ListSection = { id: CATEGORY_SALES_TITLE_NAME, products: [] }

/** The last row of the page. As a row of the list, it is read and drawn only when the customer comes near. */
export const LAST_VISITED: ListSection = { id: 'Naposledy navštívené produkty', products: [] }

/**
 * While there are sales, the offers and the sales stand among the shop's own sections. Late ones stand below them, or they
 * would push away what the customer looks at.
 */
export const getSections = (
  homeSections: readonly HomepageSection[] | undefined,
  hasSales: boolean,
  isLate = false,
): ListSection[] => {
  const sections = getRecords(homeSections)
    .map(({ name, products }) => ({ id: name, products: getProducts(products) }))
    .filter(({ products }) => products.length > 0)
  const [first, second, ...others] = sections

  if (first && hasSales && isLate) {
    return [...sections, OFFERS, SALES]
  }
  return first && hasSales ? [first, OFFERS, ...(second ? [second] : []), SALES, ...others] : sections
}
