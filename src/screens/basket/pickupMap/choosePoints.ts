import { placeInRegion } from '@/platform/maps/mapRegion'
import type { MapRegion } from '@/platform/maps/maps.types'

type Point = { id: string; latitude: number; longitude: number }
export type PointsByKind = Record<string, Point[]>

type Marker = Point & { kind: string }

/** How many markers fit beside one another on a screen. */
const CELLS = 10

/** Points of these kinds (none: of all) inside the region; of points that would cover one another, the first. */
export const choosePoints = (points: PointsByKind, kinds: string[], region: MapRegion) => {
  const chosen = new Map<string, Marker>()
  for (const [kind, ofKind] of Object.entries(points)) {
    if (kinds.length > 0 && !kinds.includes(kind)) continue
    for (const point of ofKind) {
      const { x, y } = placeInRegion(region, point)
      if (x < 0 || x > 1 || y < 0 || y > 1) continue
      // Cells lie fixed on the ground, so that a marker stays the same while the map moves.
      const column = Math.floor((point.longitude / region.longitudeDelta) * CELLS)
      const row = Math.floor((point.latitude / region.latitudeDelta) * CELLS)
      const cell = `${column}/${row}`
      if (!chosen.has(cell)) chosen.set(cell, { ...point, kind })
    }
  }
  return [...chosen.values()]
}
