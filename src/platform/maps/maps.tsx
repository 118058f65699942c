import { useImperativeHandle, useRef } from 'react'
import NativeMapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps'
import { playedSystem } from '../system/playedSystem'
import type { MapViewProps } from './maps.types'

const PIN_HEIGHT = 40

export const MapView = ({ ref, markers, onMarkerPress, onRegionChange, onLoaded, ...props }: MapViewProps) => {
  const map = useRef<NativeMapView>(null)
  useImperativeHandle(ref, () => ({ animateToRegion: (region) => map.current?.animateToRegion(region) }), [])

  return (
    <NativeMapView
      {...props}
      ref={map}
      provider={playedSystem === 'android' ? PROVIDER_GOOGLE : undefined}
      onRegionChangeComplete={onRegionChange}
      onMapReady={() => onLoaded?.()}
    >
      {markers.map(({ id, latitude, longitude, image, label }) => (
        <Marker
          key={id}
          coordinate={{ latitude, longitude }}
          image={image}
          // Apple's maps put the middle of a picture on the place.
          centerOffset={image ? { x: 0, y: -PIN_HEIGHT / 2 } : undefined}
          accessibilityLabel={label}
          // Google's maps read out the title only.
          title={playedSystem === 'android' ? label : undefined}
          tracksViewChanges={false}
          onPress={() => onMarkerPress?.(id)}
        />
      ))}
    </NativeMapView>
  )
}
