import { NavigationContext } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PickupPointSuggestion } from '@/api/records/delivery'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { PartFailure } from '@/components/notices/PartFailure'
import { PageContainer } from '@/components/page/PageContainer'
import { Typography } from '@/components/texts/Typography'
import { dismissKeyboard } from '@/platform/drawing/keyboard'
import { DEFAULT_PRAGUE_REGION } from '@/state/delivery/createLocationSlice'
import { useChangeCurrentLocation } from '@/state/delivery/locationHooks'
import { gap, sizes } from '@/theme/tokens'
import { PickUpPointsList } from './PickUpPointsList'
import { PickupPointsListFilter } from './PickupPointsListFilter'
import { PickupPointsSearch } from './PickupPointsSearch'
import { useAddressCompletions } from './useAddressCompletions'
import { useNearbyPoints } from './useNearbyPoints'

/** Places to collect an order at, nearest first, with a search for the place to look around. */
export const PickupPointsListPage = () => {
  const { page, error, load, filter } = useNearbyPoints()
  const { completions, complete } = useAddressCompletions()
  const changePlace = useChangeCurrentLocation()
  const [search, setSearch] = useState('')
  const [pageMode, setPageMode] = useState<'list' | 'search'>('list')

  const showList = () => {
    dismissKeyboard()
    setPageMode('list')
  }
  const searchFor = (text: string) => {
    setSearch(text)
    void complete(text)
  }
  const lookAround = (completion: PickupPointSuggestion) => {
    changePlace({ ...DEFAULT_PRAGUE_REGION, ...completion })
    showList()
  }

  return (
    <PageContainer {...page} scrollable={false} spacer={false} padding={false} animate={false}>
      <View style={styles.head}>
        {/* Kept from its screen, the field does not take the focus whenever the customer comes back to the list. */}
        <NavigationContext.Provider value={undefined}>
          <DebouncedSearchInput
            placeholder="Vyhledat"
            defaultValue={search}
            onSearchChange={searchFor}
            onFocus={() => setPageMode('search')}
            onLeave={pageMode === 'search' ? showList : undefined}
            autoFocus={false}
            withMargin={false}
          />
        </NavigationContext.Provider>
        <Typography header semibold role="heading">
          Seznam míst
        </Typography>
      </View>
      <PickupPointsListFilter load={filter} onPress={showList} />
      {pageMode === 'list' ? (
        error === undefined ? (
          <PickUpPointsList />
        ) : (
          <PartFailure text={error} onRetry={load} />
        )
      ) : (
        <PickupPointsSearch addressCompletions={completions} onPress={lookAround} onHistoryPress={searchFor} />
      )}
    </PageContainer>
  )
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: sizes.screenHorizontalPadding, paddingTop: gap.gap12, rowGap: gap.gap12 },
})
