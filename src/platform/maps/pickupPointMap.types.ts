import type { Ref } from 'react'
import type { PointsByKind } from './choosePoints'
import type { MapRegion } from './maps.types'

export type RyxViewHandle = {
  /** Shows only the points of these kinds; an empty list shows all. */
  filter(kinds: string[]): void
  animateToRegion(region: MapRegion): void
}

export type RyxViewProps = {
  ref?: Ref<RyxViewHandle>
  width: number
  height: number
  points: PointsByKind
  initialCoords: { latitude: number; longitude: number }
  onPickupPointPress: (id: string) => void
  onRegionChange: (region: MapRegion) => void
  onMapLoaded?: () => void
}
