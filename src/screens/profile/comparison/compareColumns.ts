import { getRecords } from '@/api/getRecords'
import type {
  ComparedProduct,
  CompareParameter,
  CompareParamsGroup,
  CompareParamsProduct,
} from '@/api/records/comparison'

export type CompareLine = CompareParameter & { value: string }
export type CompareSection = { id: string; heading: string; values: CompareLine[] }

/** Products and parameters are two reads. A product that stands only in the parameters has no price yet. */
export type CompareColumnProduct = Pick<
  ComparedProduct,
  'id' | 'name' | 'thumbUrl' | 'saleableFrom' | 'timeLimitedOffer'
> &
  Partial<ComparedProduct>

const toColumnProduct = ({ title, pictureUrl, ...product }: CompareParamsProduct): CompareColumnProduct => ({
  ...product,
  name: title,
  thumbUrl: pictureUrl,
})

/** One product. All columns have the same sections with the same lines, so that these stand side by side. */
export type CompareColumn = { columnId: string; product: CompareColumnProduct; columnValues: CompareSection[] }

export const ALL_PRODUCTS = 0

/** The parameters of one product group, or of all compared products. The shop writes some ids as texts. */
export const getCurrentParams = (entries: CompareParamsGroup[], groupId: number) =>
  groupId === ALL_PRODUCTS
    ? entries[0]
    : entries.find(({ productGroups }) => productGroups?.length === 1 && Number(productGroups[0]?.groupId) === groupId)

/** The columns of the comparison. The shop decides which values count as the same. */
export const normalizeParams = (
  entries: CompareParamsGroup[],
  comparedProducts: ComparedProduct[],
  onlyDiff: boolean,
  groupId: number,
): CompareColumn[] => {
  const entry = getCurrentParams(entries, groupId)
  if (!entry || comparedProducts.length === 0) {
    return []
  }
  const names = entry.techParamGroupNames ?? []
  const products = getRecords(entry.products)
  // With a single product there is nothing to compare, so all its values are shown.
  const isShown = (same: Record<string, boolean> | undefined, id: string) =>
    !(onlyDiff && products.length > 1 && same?.[id])
  const sections = Object.entries(entry.techParamsHierarchy ?? {})
    .filter(([name]) => isShown(entry.onlySameParamsInGroupMap, name))
    .map(([name, parameters]) => ({
      name,
      parameters: getRecords(parameters).filter(({ id }) => isShown(entry.techSameParamValues, id)),
    }))
    // A group that the list of names lacks comes before all others.
    .sort((first, second) => names.indexOf(first.name) - names.indexOf(second.name))

  return products.map((product) => {
    const values = entry.techParamsValues?.[product.id]
    return {
      columnId: product.id,
      product: comparedProducts.find(({ id }) => id === product.id) ?? toColumnProduct(product),
      columnValues: sections.map(({ name, parameters }) => ({
        id: name,
        heading: name,
        values: parameters.map((parameter) => ({ ...parameter, value: values?.[parameter.id] ?? '-' })),
      })),
    }
  })
}

export type CompareGroupOption = { label: string; count: number }

/**
 * The groups to choose from, by their ids. JavaScript lists such keys in ascending order, so "all products" (0) comes
 * first.
 */
export const getGroupOptions = (entries: CompareParamsGroup[]): Record<number, CompareGroupOption> => {
  const groups = getRecords(entries[0]?.productGroups)
    .map(({ groupId, title, count }) => ({
      groupId,
      title,
      count: count ?? getRecords(getCurrentParams(entries, Number(groupId))?.products).length,
    }))
    .filter(({ title, count }) => title && count > 0)
  return groups.length === 0
    ? {}
    : {
        [ALL_PRODUCTS]: { label: 'Všechny produkty', count: groups.reduce((sum, { count }) => sum + count, 0) },
        ...Object.fromEntries(groups.map(({ groupId, title, count }) => [groupId, { label: title, count }])),
      }
}
