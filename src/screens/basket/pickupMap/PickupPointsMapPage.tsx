import { useCallback, useEffect, useRef, useState } from 'react'
import { type LayoutRectangle, StyleSheet, View } from 'react-native'
import type { PickupPointsCoordinates } from '@/api/records/delivery'
import { PartFailure } from '@/components/notices/PartFailure'
import { SafeArea } from '@/components/page/SafeArea'
import { EMPTY_ARRAY } from '@/core/lists'
import { DEFAULT_PRAGUE_LOCATION, DEFAULT_PRAGUE_REGION } from '@/state/delivery/createLocationSlice'
import { useCurrentGeoLocation } from '@/state/delivery/locationHooks'
import {
  usePickupPointsCoordsData,
  usePickupPointsFiltersData,
  useRefreshPickupPointsCoords,
} from '@/state/delivery/pickupPointHooks'
import { useColors } from '@/theme/useColors'
import { getMapKinds } from '../pickup/chosenNetworks'
import { RyxView, type RyxViewHandle, type RyxViewProps } from './RyxView'

/** Moves the map whenever the device reports where it is. */
const useFollowingDevice = (map: RyxViewHandle | null) => {
  const position = useCurrentGeoLocation()
  const shownPosition = useRef(position)

  useEffect(() => {
    if (map && position !== shownPosition.current) {
      shownPosition.current = position
      map.animateToRegion({ ...DEFAULT_PRAGUE_REGION, ...position })
    }
  }, [map, position])
}

/** The map calls the shop's own stores `RYX_STORE`. */
const toMapKinds = ({ RYX = EMPTY_ARRAY, ...partners }: PickupPointsCoordinates = {}) => ({
  RYX_STORE: RYX,
  ...partners,
})

type PickupPointsMapPageProps = Pick<RyxViewProps, 'onRegionChange' | 'onPickupPointPress'> &
  Partial<Pick<RyxViewProps, 'initialCoords'>>

/** All places to collect an order at. */
export const PickupPointsMapPage = ({
  initialCoords = DEFAULT_PRAGUE_LOCATION,
  onRegionChange,
  onPickupPointPress,
}: PickupPointsMapPageProps) => {
  const themeColors = useColors()
  const [size, setSize] = useState<LayoutRectangle>()
  const [map, setMap] = useState<RyxViewHandle | null>(null)
  const filters = usePickupPointsFiltersData() ?? EMPTY_ARRAY
  const coords = usePickupPointsCoordsData()
  const refreshCoords = useRefreshPickupPointsCoords()
  useFollowingDevice(map)

  const [hasFailed, setHasFailed] = useState(false)
  const load = useCallback(async () => {
    setHasFailed(false)
    setHasFailed(!(await refreshCoords()).ok)
  }, [refreshCoords])

  useEffect(() => void load(), [load])
  useEffect(() => map?.filter(getMapKinds(filters)), [map, filters])

  return (
    <SafeArea style={styles.page}>
      <View style={styles.page} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
        {size && (
          <RyxView
            ref={setMap}
            width={size.width}
            height={size.height}
            points={toMapKinds(coords)}
            initialCoords={initialCoords}
            onRegionChange={onRegionChange}
            onPickupPointPress={onPickupPointPress}
          />
        )}
        {hasFailed && !coords && (
          <View style={[styles.failure, { backgroundColor: themeColors['background-primary'] }]}>
            <PartFailure text="Výdejní místa se nepodařilo načíst." onRetry={load} />
          </View>
        )}
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  failure: { position: 'absolute', bottom: 0, left: 0, right: 0 },
})
