import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { type LayoutRectangle, StyleSheet, View } from 'react-native'
import { getAuthHeader, JSESSIONID, LOAD_BALANCER_COOKIE, SECURED_HASH_TOKEN, USER_TOKEN } from '@/api/headers'
import { EMPTY_ARRAY } from '@/core/lists'
import { VERSION } from '@/core/system'
import { RyxView } from '@/platform/maps/pickupPointMap'
import type { RyxViewHandle } from '@/platform/maps/pickupPointMap.types'
import { DEFAULT_PRAGUE_REGION } from '@/state/delivery/createLocationSlice'
import { useChangeCurrentLocation, useCurrentGeoLocation, useCurrentLocation } from '@/state/delivery/locationHooks'
import { usePickupPointsFiltersData, useRefreshPickupPointsCoords } from '@/state/delivery/pickupPointHooks'
import { useCookies } from '@/state/session/authHooks'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'
import { getMapKinds } from './chosenNetworks'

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

export const PickupPointsMapPage = () => {
  const navigation = useNavigation()
  const [size, setSize] = useState<LayoutRectangle>()
  const [map, setMap] = useState<RyxViewHandle | null>(null)
  const filters = usePickupPointsFiltersData() ?? EMPTY_ARRAY
  const place = useCurrentLocation()
  const changePlace = useChangeCurrentLocation()
  const apiUrl = useEnvironmentUrl()
  const cookies = useCookies()
  const { Cookie = '' } = getAuthHeader(cookies[USER_TOKEN], cookies[JSESSIONID], cookies[LOAD_BALANCER_COOKIE])
  const refreshCoords = useRefreshPickupPointsCoords()
  useFollowingDevice(map)

  useEffect(() => {
    void refreshCoords()
  }, [refreshCoords])
  useEffect(() => map?.filter(getMapKinds(filters)), [map, filters])

  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {size && (
        <RyxView
          ref={setMap}
          width={size.width}
          height={size.height}
          appVersion={VERSION.number}
          secValue={SECURED_HASH_TOKEN}
          apiUrl={apiUrl}
          authHeader={Cookie}
          initialCoords={place}
          onRegionChange={changePlace}
          onPickupPointPress={(id) => navigation.navigate('RootOfficeDetail', { id, isShowSelection: true })}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
