import { type PointerEvent, useImperativeHandle, useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { PlainPicture } from '../views/plain'
import { moveRegion, placeInRegion } from './mapRegion'
import type { MapMarker, MapRegion, MapViewProps } from './maps.types'
import { TOWNS } from './towns'

const getPlaceStyle = (region: MapRegion, point: { latitude: number; longitude: number }) => {
  const { x, y } = placeInRegion(region, point)
  return { position: 'absolute', left: `${x * 100}%`, top: `${y * 100}%` } as const
}

type PinProps = { marker: MapMarker; region: MapRegion; onPress?: (id: string) => void }

const Pin = ({ marker: { id, label, image, ...point }, region, onPress }: PinProps) => {
  const picture = image ? <PlainPicture fallback={image} style={styles.pin} /> : <span style={dropStyle} />
  const style = { ...getPlaceStyle(region, point), ...pinStyle }

  if (!onPress) return <span style={style}>{picture}</span>
  return (
    <button
      type="button"
      aria-label={label}
      data-testid={`marker-${id}`}
      onPointerDown={(event) => event.stopPropagation()}
      onClick={() => onPress(id)}
      style={{ ...style, cursor: 'pointer' }}
    >
      {picture}
    </button>
  )
}

const ZoomButton = ({ label, sign, onPress }: { label: string; sign: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} onPress={onPress} style={styles.zoomButton}>
    <Text style={styles.sign}>{sign}</Text>
  </Pressable>
)

/** A plain ground that can be dragged and zoomed, with each marker in its true place. */
export const MapView = ({
  ref,
  markers,
  initialRegion,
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

  const startDrag = ({ clientX, clientY, pointerId, currentTarget }: PointerEvent<HTMLDivElement>) => {
    currentTarget.setPointerCapture(pointerId)
    dragStart.current = { x: clientX, y: clientY }
  }
  const drag = ({ clientX, clientY, currentTarget }: PointerEvent<HTMLDivElement>) => {
    const start = dragStart.current
    if (start) currentTarget.style.translate = `${clientX - start.x}px ${clientY - start.y}px`
  }
  const endDrag = ({ clientX, clientY, currentTarget }: PointerEvent<HTMLDivElement>) => {
    const start = dragStart.current
    dragStart.current = null
    currentTarget.style.translate = ''
    if (!start || (clientX === start.x && clientY === start.y)) return
    const right = (clientX - start.x) / currentTarget.clientWidth
    const down = (clientY - start.y) / currentTarget.clientHeight
    change(moveRegion(region, -right, -down))
  }

  return (
    <View style={[styles.map, style]} onLayout={onLoaded}>
      <div
        data-testid="map"
        style={groundStyle}
        onPointerDown={startDrag}
        onPointerMove={drag}
        onPointerUp={endDrag}
        onPointerCancel={endDrag}
      >
        {/* The ground has no streets: these tell where one is. */}
        {TOWNS.map(([name, latitude, longitude]) => (
          <span key={name} style={{ ...getPlaceStyle(region, { latitude, longitude }), ...townStyle }}>
            {name}
          </span>
        ))}
        {markers.map((marker) => (
          <Pin key={marker.id} marker={marker} region={region} onPress={onMarkerPress} />
        ))}
      </div>
      {onRegionChange && (
        <View style={styles.zoom}>
          <ZoomButton label="Přiblížit" sign="+" onPress={() => change(moveRegion(region, 0, 0, 0.5))} />
          <ZoomButton label="Oddálit" sign="−" onPress={() => change(moveRegion(region, 0, 0, 2))} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: '#dfe8d8' },
  zoom: { position: 'absolute', right: 12, bottom: 24, gap: 8 },
  zoomButton: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px #0005',
  },
  sign: { fontSize: 20, color: '#222222' },
  pin: { width: 32, height: 40 },
})

const groundStyle = {
  position: 'absolute',
  inset: 0,
  touchAction: 'none',
  cursor: 'grab',
  backgroundImage:
    'repeating-linear-gradient(0deg, #ffffff80 0 2px, transparent 2px 56px), repeating-linear-gradient(90deg, #ffffff80 0 2px, transparent 2px 56px)',
} as const

const townStyle = {
  translate: '-50% -50%',
  font: '600 13px sans-serif',
  color: '#515151',
  whiteSpace: 'nowrap',
  userSelect: 'none',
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

const pinStyle = { translate: '-50% -100%', border: 0, padding: 0, background: 'none' } as const
