import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { MapView } from '@/platform/maps/maps'
import type { MapRegion, MapViewHandle } from '@/platform/maps/maps.types'
import { getNearestTown } from '@/platform/maps/towns'
import { choosePoints, type PointsByKind } from './choosePoints'

const START_SPAN = { latitudeDelta: 0.088, longitudeDelta: 0.187 }

const RYX_PIN = { label: 'Prodejna RYX', image: require('../../../../assets/img/ryxMarker.png') }
const PINS: Partial<Record<string, { label: string; image: number }>> = {
  RYX_STORE: RYX_PIN,
  FRANCHISE: RYX_PIN,
  ULOZENKA: { label: 'Uloženka', image: require('../../../../assets/img/ulozenkaMarker.png') },
  WEDOBOX: { label: 'WE|DO Box', image: require('../../../../assets/img/wedoboxMarker.png') },
  ZASILKOVNA: { label: 'Zásilkovna', image: require('../../../../assets/img/zasilkovnaMarker.png') },
}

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

type Marker = ReturnType<typeof choosePoints>[number]

/** The shop tells only where a point lies: its network and the nearest large town are all that can be said of it. */
const toMarker = ({ kind, ...point }: Marker) => {
  const { image, label = 'Výdejní místo' } = PINS[kind] ?? {}
  return { ...point, image, label: `${label}, ${getNearestTown(point)}` }
}

/** The shop's own map: shows the pickup points of the chosen kinds. */
export const RyxView = ({
  ref,
  width,
  height,
  initialCoords,
  onPickupPointPress,
  onRegionChange,
  onMapLoaded,
  points,
}: RyxViewProps) => {
  const map = useRef<MapViewHandle>(null)
  const [kinds, setKinds] = useState<string[]>([])
  const [region, setRegion] = useState<MapRegion>({ ...initialCoords, ...START_SPAN })

  useImperativeHandle(
    ref,
    () => ({ filter: setKinds, animateToRegion: (next) => map.current?.animateToRegion(next) }),
    [],
  )

  return (
    <MapView
      ref={map}
      initialRegion={region}
      markers={choosePoints(points, kinds, region).map(toMarker)}
      onMarkerPress={onPickupPointPress}
      onRegionChange={(next) => {
        setRegion(next)
        onRegionChange(next)
      }}
      onLoaded={onMapLoaded}
      style={{ width, height }}
    />
  )
}
