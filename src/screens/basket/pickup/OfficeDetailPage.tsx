import { useEffect, useEffectEvent } from 'react'
import { getFailureKind } from '@/api/RequestFailure'
import type { Shop } from '@/api/records/shop'
import { PageContainer } from '@/components/page/PageContainer'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import type { ScreenProps } from '@/navigation/routes'
import { DEFAULT_PRAGUE_REGION } from '@/state/delivery/createLocationSlice'
import { useChangeCurrentLocation } from '@/state/delivery/locationHooks'
import { usePickupPointInfo } from '@/state/delivery/pickupPointHooks'
import { OfficeDetail } from './OfficeDetail'
import { useOfficeDetail } from './offices'
import { usePickHere } from './usePickHere'

const isNotFound = (failure: unknown) => getFailureKind(failure) === 'missing'

/**
 * Only a place in the loaded list can be chosen for pickup. One that was pressed on the map may not be in it: then the
 * list is loaded anew around that place.
 */
const useListAround = (shop?: Shop) => {
  const isLoaded = !!usePickupPointInfo(shop?.id ?? '')
  const changeLocation = useChangeCurrentLocation()
  const isMissing = !!shop && !isLoaded

  const moveToShop = useEffectEvent(() => {
    if (shop) {
      const { latitude, longitude } = shop
      changeLocation({ ...DEFAULT_PRAGUE_REGION, latitude, longitude })
    }
  })

  useEffect(() => {
    if (isMissing) moveToShop()
  }, [isMissing])
}

export const OfficeDetailPage = ({ route }: ScreenProps<'RootOfficeDetail'>) => {
  const { id, isShowSelection = false } = route.params
  const office = useOfficeDetail(id)
  const shop = office.data?.id ? office.data : undefined
  const pickHere = usePickHere()
  useListAround(isShowSelection ? shop : undefined)

  const missing = {
    is: !shop && !!(office.error || office.data),
    text: 'Omlouváme se, ale tato pobočka nejspíš neexistuje.',
    buttonText: isNotFound(office.error) ? undefined : TRY_AGAIN,
  }

  return (
    <PageContainer swr={office} errors={[missing]} scrollable padding={false} animate={false}>
      {shop && (
        <OfficeDetail shop={shop} isShowSelection={isShowSelection} onPickupHerePress={() => pickHere(shop.id)} />
      )}
    </PageContainer>
  )
}
