import { useImperativeHandle, useRef } from 'react'
import NativeMapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps'
import { playedSystem } from '../system/playedSystem'
import type { MapViewProps } from './maps.types'

export const MapView = ({ ref, markers, onPress, onMarkerPress, onRegionChange, onLoaded, ...props }: MapViewProps) => {
  const map = useRef<NativeMapView>(null)
  useImperativeHandle(ref, () => ({ animateToRegion: (region) => map.current?.animateToRegion(region) }), [])

  return (
    <NativeMapView
      {...props}
      ref={map}
      provider={playedSystem === 'android' ? PROVIDER_GOOGLE : undefined}
      // iOS reports the press of a marker as one of the map too.
      onPress={({ nativeEvent }) => nativeEvent.action !== 'marker-press' && onPress?.()}
      onRegionChangeComplete={onRegionChange}
      onMapReady={() => onLoaded?.()}
    >
      {markers.map(({ id, latitude, longitude, image, title }) => (
        <Marker
          key={id}
          coordinate={{ latitude, longitude }}
          image={image}
          title={title}
          tracksViewChanges={false}
          onPress={() => onMarkerPress?.(id)}
        />
      ))}
    </NativeMapView>
  )
}
