import type { Ref } from 'react'
import type { ImageURISource, StyleProp, ViewStyle } from 'react-native'

export type MapRegion = { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number }
export type MapMarker = {
  id: string
  latitude: number
  longitude: number
  image?: number | ImageURISource
  title?: string
}

export type MapViewHandle = { animateToRegion(region: MapRegion): void }

export type MapViewProps = {
  ref?: Ref<MapViewHandle>
  /** Where the map starts; later the customer moves it, or `animateToRegion` does. */
  initialRegion: MapRegion
  markers: MapMarker[]
  onPress?: () => void
  onMarkerPress?: (id: string) => void
  onRegionChange?: (region: MapRegion) => void
  onLoaded?: () => void
  style?: StyleProp<ViewStyle>
}
