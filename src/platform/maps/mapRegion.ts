import type { MapRegion } from './maps.types'

/** Moves a region by fractions of its own size, to the right and down, and widens it by a factor. */
export const moveRegion = (region: MapRegion, right: number, down: number, widening = 1): MapRegion => ({
  latitude: region.latitude - down * region.latitudeDelta,
  longitude: region.longitude + right * region.longitudeDelta,
  latitudeDelta: region.latitudeDelta * widening,
  longitudeDelta: region.longitudeDelta * widening,
})

/** Where a point lies in a region: 0, 0 is the upper left corner, 1, 1 the lower right one. */
export const placeInRegion = (region: MapRegion, point: { latitude: number; longitude: number }) => ({
  x: 0.5 + (point.longitude - region.longitude) / region.longitudeDelta,
  y: 0.5 - (point.latitude - region.latitude) / region.latitudeDelta,
})
