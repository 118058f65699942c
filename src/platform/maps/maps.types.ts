import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type MapRegion = { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number }
export type MapMarker = {
  id: string
  latitude: number
  longitude: number
  /** An asset: a pin whose tip stands on the place. */
  image?: number
  /** What a screen reader calls the marker. */
  label?: string
}

export type MapViewHandle = { animateToRegion(region: MapRegion): void }

export type MapViewProps = {
  ref?: Ref<MapViewHandle>
  /** Where the map starts; later the customer moves it, or `animateToRegion` does. */
  initialRegion: MapRegion
  markers: MapMarker[]
  onMarkerPress?: (id: string) => void
  onRegionChange?: (region: MapRegion) => void
  onLoaded?: () => void
  style?: StyleProp<ViewStyle>
}
