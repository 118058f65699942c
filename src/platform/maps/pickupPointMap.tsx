import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { http } from '../network/http'
import { choosePoints, type PointsByKind } from './choosePoints'
import { MapView } from './maps'
import type { MapRegion, MapViewHandle } from './maps.types'
import type { RyxViewProps } from './pickupPointMap.types'

type Connection = Pick<RyxViewProps, 'apiUrl' | 'appVersion' | 'secValue' | 'authHeader'>

const API_VERSION = '1.0'
const TIMEOUT = 30_000
const START_SPAN = { latitudeDelta: 0.088, longitudeDelta: 0.187 }

const RYX_PIN: number = require('../../../assets/img/ryxMarker.png')
const PINS: Partial<Record<string, number>> = {
  RYX_STORE: RYX_PIN,
  FRANCHISE: RYX_PIN,
  ULOZENKA: require('../../../assets/img/ulozenkaMarker.png'),
  WEDOBOX: require('../../../assets/img/wedoboxMarker.png'),
  ZASILKOVNA: require('../../../assets/img/zasilkovnaMarker.png'),
}

const getHeaders = ({ appVersion, secValue, authHeader }: Connection) => {
  const now = new Date()
  return {
    Accept: 'application/json',
    ...(authHeader ? { Cookie: authHeader } : {}),
    'X-Mobile-Version': appVersion,
    'X-Mobile-Timestamp': String(now.getTime()),
    'X-Mobile-Security-Hash': bytesToHex(
      sha256(utf8ToBytes(appVersion + secValue + now.toISOString().slice(0, 'yyyy-MM-dd'.length))),
    ),
  }
}

const loadPoints = async (connection: Connection): Promise<PointsByKind> => {
  const url = `${connection.apiUrl}${API_VERSION}/shops/coordinates`
  const { status, text } = await http.send({ url, method: 'GET', headers: getHeaders(connection), timeout: TIMEOUT })
  if (status !== 200) throw new Error(`Pickup points answered ${status}`)
  const answer: Record<string, unknown> = JSON.parse(text) ?? {}
  return Object.fromEntries(
    Object.entries(answer).map(([kind, list]) => [kind, Array.isArray(list) ? list.filter((point) => point?.id) : []]),
  )
}

/** The shop's own map: loads all pickup points by itself and shows those of the chosen kinds. */
export const RyxView = ({
  ref,
  width,
  height,
  initialCoords,
  onPickupPointPress,
  onRegionChange,
  onMapLoaded,
  apiUrl,
  appVersion,
  secValue,
  authHeader,
}: RyxViewProps) => {
  const map = useRef<MapViewHandle>(null)
  const [points, setPoints] = useState<PointsByKind>({})
  const [kinds, setKinds] = useState<string[]>([])
  const [region, setRegion] = useState<MapRegion>({ ...initialCoords, ...START_SPAN })

  useEffect(() => {
    // Without the points the map still serves for choosing a place.
    loadPoints({ apiUrl, appVersion, secValue, authHeader }).then(setPoints, () => {})
  }, [apiUrl, appVersion, secValue, authHeader])

  useImperativeHandle(
    ref,
    () => ({ filter: setKinds, animateToRegion: (next) => map.current?.animateToRegion(next) }),
    [],
  )

  return (
    <MapView
      ref={map}
      initialRegion={region}
      markers={choosePoints(points, kinds, region).map(({ kind, ...point }) => ({ ...point, image: PINS[kind] }))}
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
