import type { Ref } from 'react'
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
  appVersion: string
  /** The key that signs the requests. */
  secValue: string
  /** API root without a version, ending in "/". */
  apiUrl: string
  /** Value of the Cookie header, empty without a session. */
  authHeader: string
  initialCoords: { latitude: number; longitude: number }
  onPickupPointPress: (id: string) => void
  onRegionChange: (region: MapRegion) => void
  onMapLoaded?: () => void
}
