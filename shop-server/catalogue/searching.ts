import type { CategoryNode } from '@/api/records/category'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'

/** A product with its texts prepared for comparison. */
export type SearchEntry = { product: SampleProduct; name: string; text: string }

/** People type without accents and with plain spaces, and so does the comparison. */
export const simplify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .replaceAll('\u00a0', ' ')
    .toLowerCase()

export const createSearchEntry = (product: SampleProduct): SearchEntry => {
  const { name, category = '', productCode = '', manufacturerCode = '' } = product.item
  return {
    product,
    name: ` ${simplify(name)}`,
    text: ` ${simplify([name, category, productCode, manufacturerCode].join(' '))}`,
  }
}

const getWords = (query: string) => simplify(query).split(/\s+/).filter(Boolean)

/** Says whether all words of the query stand somewhere in these texts. */
export const createTextSearch = (query: string) => {
  const words = getWords(query)
  return (...texts: string[]) => {
    const text = simplify(texts.join(' '))
    return words.length > 0 && words.every((word) => text.includes(word))
  }
}

/** Words that begin a word of the name count most, then what sells well. */
export const searchProducts = (entries: SearchEntry[], query: string): SampleProduct[] => {
  const words = getWords(query)
  if (words.length === 0) {
    return []
  }
  return entries
    .filter(({ text }) => words.every((word) => text.includes(word)))
    .map(({ product, name }) => ({ product, score: words.filter((word) => name.includes(` ${word}`)).length }))
    .sort((one, other) => other.score - one.score || other.product.numberOfSales - one.product.numberOfSales)
    .map(({ product }) => product)
}

const MOST_CATEGORIES = 5

export const searchCategories = (categories: CategoryNode[], query: string): CategoryNode[] => {
  const words = getWords(query)
  return words.length === 0
    ? []
    : categories
        .filter(
          ({ name, type, active }) =>
            active && type === 'category' && words.every((word) => ` ${simplify(name)}`.includes(` ${word}`)),
        )
        .slice(0, MOST_CATEGORIES)
}
