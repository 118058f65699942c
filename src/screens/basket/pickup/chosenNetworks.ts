import type { PickupPointsFilter } from '@/api/records/delivery'

/** The networks that the customer wants to see: his last press counts until the shop has answered it. */
export const getChosenNetworks = (filters: PickupPointsFilter[], asked?: string[]): string[] =>
  asked ?? filters.filter(({ selected }) => selected).map(({ type }) => type)

/** In the order of the server's list. */
export const switchNetwork = (filters: PickupPointsFilter[], chosen: string[], pressed: string) =>
  filters.map(({ type }) => type).filter((type) => chosen.includes(type) !== (type === pressed))

/** The map filters by kinds of stores, and the shop's own network has two of them. */
export const getMapKinds = (filters: PickupPointsFilter[]) =>
  filters.flatMap(({ type, selected }) => {
    if (!selected) return []
    return type === 'RYX' ? ['RYX_STORE', 'FRANCHISE'] : type
  })
