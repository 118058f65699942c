import { placeInRegion } from './mapRegion'
import type { MapRegion } from './maps.types'

type Point = { id: string; latitude: number; longitude: number }
export type PointsByKind = Record<string, Point[]>

const CELLS = 12

/** Points of these kinds (none: of all) inside the region; of points that would cover one another, the first. */
export const choosePoints = (points: PointsByKind, kinds: string[], region: MapRegion) => {
  const chosen = new Map<string, Point>()
  for (const [kind, ofKind] of Object.entries(points)) {
    if (kinds.length > 0 && !kinds.includes(kind)) continue
    for (const point of ofKind) {
      const { x, y } = placeInRegion(region, point)
      if (x < 0 || x > 1 || y < 0 || y > 1) continue
      const cell = `${Math.floor(x * CELLS)}-${Math.floor(y * CELLS)}`
      if (!chosen.has(cell)) chosen.set(cell, point)
    }
  }
  return [...chosen.values()]
}
