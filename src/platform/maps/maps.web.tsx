import { type PointerEvent, useImperativeHandle, useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, Text, View } from 'react-native'
import { moveRegion, placeInRegion } from './mapRegion'
import type { MapMarker, MapRegion, MapViewProps } from './maps.types'

const LEAST_DRAG = 4

const Pin = ({ marker, region, onPress }: { marker: MapMarker; region: MapRegion; onPress: () => void }) => {
  const { x, y } = placeInRegion(region, marker)
  if (x < 0 || x > 1 || y < 0 || y > 1) return null

  return (
    <button
      type="button"
      aria-label={marker.title ?? marker.id}
      data-testid={`marker-${marker.id}`}
      onPointerDown={(event) => event.stopPropagation()}
      onClick={(event) => {
        event.stopPropagation()
        onPress()
      }}
      style={{ ...pinStyle, left: `${x * 100}%`, top: `${y * 100}%` }}
    >
      {marker.image ? <Image source={marker.image} style={styles.image} /> : <span style={dropStyle} />}
    </button>
  )
}

const ZoomButton = ({ label, sign, onPress }: { label: string; sign: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} onPress={onPress} style={styles.zoomButton}>
    <Text style={styles.sign}>{sign}</Text>
  </Pressable>
)

/** A plain ground without streets: it can be dragged, zoomed by its two buttons, and shows each marker in its true place. */
export const MapView = ({
  ref,
  markers,
  initialRegion,
  onPress,
  onMarkerPress,
  onRegionChange,
  onLoaded,
  style,
}: MapViewProps) => {
  const [region, setRegion] = useState(initialRegion)
  const dragStart = useRef<{ x: number; y: number } | null>(null)

  const change = (next: MapRegion) => {
    setRegion(next)
    onRegionChange?.(next)
  }
  useImperativeHandle(ref, () => ({ animateToRegion: change }))

  const endDrag = ({ clientX, clientY, currentTarget }: PointerEvent<HTMLDivElement>) => {
    const start = dragStart.current
    dragStart.current = null
    if (!start) return
    const right = (clientX - start.x) / currentTarget.clientWidth
    const down = (clientY - start.y) / currentTarget.clientHeight
    if (Math.hypot(clientX - start.x, clientY - start.y) < LEAST_DRAG) onPress?.()
    else change(moveRegion(region, -right, -down))
  }

  return (
    <View style={[styles.map, style]} onLayout={onLoaded}>
      <div
        data-testid="map"
        style={groundStyle}
        onPointerDown={({ clientX, clientY }) => {
          dragStart.current = { x: clientX, y: clientY }
        }}
        onPointerUp={endDrag}
      >
        {markers.map((marker) => (
          <Pin key={marker.id} marker={marker} region={region} onPress={() => onMarkerPress?.(marker.id)} />
        ))}
      </div>
      <View style={styles.zoom}>
        <ZoomButton label="Přiblížit" sign="+" onPress={() => change(moveRegion(region, 0, 0, 0.5))} />
        <ZoomButton label="Oddálit" sign="−" onPress={() => change(moveRegion(region, 0, 0, 2))} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden' },
  zoom: { position: 'absolute', right: 8, bottom: 8, gap: 4 },
  zoomButton: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: 'white',
  },
  sign: { fontSize: 20 },
  image: { width: 32, height: 32, resizeMode: 'contain' },
})

const groundStyle = {
  position: 'absolute',
  inset: 0,
  touchAction: 'none',
  cursor: 'grab',
  background:
    'repeating-linear-gradient(0deg, #ffffff80 0 2px, transparent 2px 56px), repeating-linear-gradient(90deg, #ffffff80 0 2px, transparent 2px 56px), #dfe8d8',
} as const

const dropStyle = {
  display: 'block',
  width: 22,
  height: 22,
  margin: 5,
  borderRadius: '50% 50% 50% 0',
  transform: 'rotate(-45deg)',
  background: '#d91f29',
  border: '2px solid white',
} as const

const pinStyle = {
  position: 'absolute',
  transform: 'translate(-50%, -100%)',
  border: 0,
  padding: 0,
  background: 'none',
  cursor: 'pointer',
} as const
