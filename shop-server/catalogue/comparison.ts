import type { CompareParamsGroup } from '@/api/records/comparison'
import type { ProductDetailProduct } from '@/api/records/productDetail'
import type { Catalogue } from './Catalogue.ts'

type Entry = { product: ProductDetailProduct; values: Map<string, string> }

/** A parameter is known by its group and its name: the same name may stand in two groups. */
const getParameterId = (group: string, name: string) => `${group}/${name}`

const readEntry = ({ getDetail }: Catalogue, productId: string): Entry[] => {
  const product = getDetail(productId)?.product
  if (!product) {
    return []
  }
  const values = (product.productTechSpecs ?? []).flatMap((group) =>
    group.items.map(({ name, value }) => [getParameterId(group.name, name), value] as const),
  )
  return [{ product, values: new Map(values) }]
}

const listParameters = (entries: Entry[]) => {
  const hierarchy: CompareParamsGroup['techParamsHierarchy'] = {}
  const seen = new Set<string>()

  for (const group of entries.flatMap(({ product }) => product.productTechSpecs ?? [])) {
    for (const { name } of group.items) {
      const id = getParameterId(group.name, name)
      if (!seen.has(id)) {
        seen.add(id)
        hierarchy[group.name] = [...(hierarchy[group.name] ?? []), { id, title: name }]
      }
    }
  }
  return hierarchy
}

const createGroup = (entries: Entry[], productGroups: CompareParamsGroup['productGroups']): CompareParamsGroup => {
  const techParamsHierarchy = listParameters(entries)
  const techSameParamValues = Object.fromEntries(
    Object.values(techParamsHierarchy)
      .flat()
      .map(({ id }) => [id, new Set(entries.map(({ values }) => values.get(id))).size === 1]),
  )

  return {
    productGroups,
    techParamGroupNames: Object.keys(techParamsHierarchy),
    techParamsHierarchy,
    techParamsValues: Object.fromEntries(
      entries.map(({ product, values }) => [product.id, Object.fromEntries(values)]),
    ),
    techSameParamValues,
    onlySameParamsInGroupMap: Object.fromEntries(
      Object.entries(techParamsHierarchy).map(([name, parameters]) => [
        name,
        parameters.every(({ id }) => techSameParamValues[id]),
      ]),
    ),
    products: entries.map(({ product }) => ({
      id: product.id,
      title: product.name,
      pictureUrl: product.thumbUrl,
      saleableFrom: product.saleableFrom,
      timeLimitedOffer: product.timeLimitedOffer,
    })),
  }
}

/** Made of the name: a running number would stand for another group as soon as one has gone. */
const getGroupId = (title: string) => [...title].reduce((id, letter) => (31 * id + letter.charCodeAt(0)) % 100_003, 1)

/** The first entry covers all compared products, each further one a single category. */
export const createComparison = (catalogue: Catalogue, productIds: string[]): CompareParamsGroup[] => {
  const entries = productIds.flatMap((id) => readEntry(catalogue, id))
  const categories = [...new Set(entries.map(({ product }) => product.category))]
  const groups = categories.map((title) => {
    const members = entries.filter(({ product }) => product.category === title)
    return { members, productGroup: { groupId: getGroupId(title), count: members.length, title } }
  })

  return entries.length === 0
    ? []
    : [
        createGroup(
          entries,
          groups.map(({ productGroup }) => productGroup),
        ),
        ...groups.map(({ members, productGroup }) => createGroup(members, [productGroup])),
      ]
}
