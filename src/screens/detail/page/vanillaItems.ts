import { getRecords } from '@/api/getRecords'
import type { VanillaData, VanillaGroup, VanillaItem } from '@/api/records/productDetail'

export type ChosenVanillaItem = { groupId: string; stockItemId: string }

const findPreselected = ({ items }: VanillaGroup): VanillaItem | undefined =>
  getRecords(items).find(({ preselectedItem }) => preselectedItem)

/** The parts that the product comes with. A group may have none. */
export const getPreselectedItems = (groups: VanillaGroup[]): ChosenVanillaItem[] =>
  groups.flatMap((group) => {
    const stockItemId = findPreselected(group)?.stockItemId
    return stockItemId ? [{ groupId: group.groupId, stockItemId }] : []
  })

/** Finds the group of each part. If two groups offer the same part, each takes one of the given ids. */
export const findItems = (groups: VanillaGroup[], stockItemIds: readonly string[]): ChosenVanillaItem[] => {
  const left = [...stockItemIds]
  return groups.flatMap(({ groupId, items }) => {
    const stockItemId = left.find((id) => getRecords(items).some((item) => item.stockItemId === id))
    if (!stockItemId) {
      return []
    }
    left.splice(left.indexOf(stockItemId), 1)
    return [{ groupId, stockItemId }]
  })
}

export const chooseVanillaItem = (chosenItems: ChosenVanillaItem[], choice: ChosenVanillaItem) => {
  const isKnown = chosenItems.some(({ groupId }) => groupId === choice.groupId)
  const changed = isKnown
    ? chosenItems.map((item) => (item.groupId === choice.groupId ? choice : item))
    : [...chosenItems, choice]
  return changed.filter(({ stockItemId }) => stockItemId)
}

/** What the chosen parts cost above those that the product comes with, in whole crowns. */
export const getExtraPriceDiff = (chosenItems: ChosenVanillaItem[], vanillaData?: VanillaData) =>
  vanillaData?.vanillaGroup &&
  getRecords(vanillaData.vanillaGroup).reduce((sum, group) => {
    const chosenId = chosenItems.find(({ groupId }) => groupId === group.groupId)?.stockItemId
    const chosen = chosenId ? getRecords(group.items).find(({ stockItemId }) => stockItemId === chosenId) : undefined
    return sum + Math.round((chosen?.price ?? 0) - (findPreselected(group)?.price ?? 0))
  }, 0)
