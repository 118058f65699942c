import { PageContainer } from '@/components/page/PageContainer'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { EMPTY_ARRAY } from '@/core/lists'
import { useChangeCurrentLocation } from '@/state/delivery/locationHooks'
import {
  usePickupPointsData,
  usePickupPointsIsValidating,
  usePickupPointsLoadMore,
  usePickupPointsPager,
} from '@/state/delivery/pickupPointHooks'
import { PickupPointsListPage } from './PickupPointsListPage'
import { useAddressCompletions } from './useAddressCompletions'
import { useNearbyPoints } from './useNearbyPoints'
import { useNetworkFilter } from './useNetworkFilter'
import { usePickHere } from './usePickHere'

/** The page of the route; `PickupPointsListPage` draws what it reads. */
export const PickupPointsListPageContainer = () => {
  const openAbove = useOpenAbove()
  const { page, error, load, filter } = useNearbyPoints()
  const networks = useNetworkFilter(filter)
  const { completions, complete } = useAddressCompletions()
  const points = usePickupPointsData()
  const pager = usePickupPointsPager()
  const loadMore = usePickupPointsLoadMore()
  const hasMore = !!pager && pager.page < pager.pagesTotal

  return (
    <PageContainer {...page} scrollable={false} spacer={false} padding={false} animate={false}>
      <PickupPointsListPage
        pickupPointItems={points ?? EMPTY_ARRAY}
        filtersData={networks.filters}
        chosenNetworks={networks.chosen}
        addressCompletions={completions}
        failure={error === undefined ? undefined : { text: error, onRetry: load }}
        isValidating={usePickupPointsIsValidating()}
        onEndReached={hasMore ? loadMore : undefined}
        onLocationChanged={useChangeCurrentLocation()}
        onAddressQuery={complete}
        onFilterPress={networks.press}
        onPressPickupPoint={(id) => openAbove('RootOfficeDetail', { id, isShowSelection: true })}
        onSelectPickupPoint={usePickHere()}
      />
    </PageContainer>
  )
}
