import { NavigationContext } from '@react-navigation/native'
import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PickupPoint, PickupPointSuggestion, PickupPointsFilter } from '@/api/records/delivery'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { PartFailure } from '@/components/notices/PartFailure'
import { Typography } from '@/components/texts/Typography'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { DEFAULT_PRAGUE_REGION, type MapRegion } from '@/state/delivery/createLocationSlice'
import { gap, sizes } from '@/theme/tokens'
import { getChosenNetworks } from './chosenNetworks'
import { PickUpPointsList, type PickUpPointsListProps } from './PickUpPointsList'
import { PickupPointsListFilter } from './PickupPointsListFilter'
import { PickupPointsSearch } from './PickupPointsSearch'

type PickupPointsListPageProps = Omit<PickUpPointsListProps, 'data'> & {
  pickupPointItems: readonly PickupPoint[]
  filtersData: PickupPointsFilter[]
  /** The networks that the customer chose last, while their list is still loading. */
  chosenNetworks?: string[]
  addressCompletions: PickupPointSuggestion[]
  /** Shown in place of the list. */
  failure?: ComponentProps<typeof PartFailure>
  onLocationChanged: (region: MapRegion) => void
  onAddressQuery: (text: string) => void
  onFilterPress: (network: string) => void
}

/** Places to collect an order at, nearest first, with a search for the place to look around. */
export const PickupPointsListPage = ({
  pickupPointItems,
  filtersData,
  chosenNetworks = getChosenNetworks(filtersData),
  addressCompletions,
  failure,
  onLocationChanged,
  onAddressQuery,
  onFilterPress,
  ...list
}: PickupPointsListPageProps) => {
  const [field, setField] = useState({ number: 0, text: '' })
  const [pageMode, setPageMode] = useState<'list' | 'search'>('list')

  const showList = () => {
    dismissKeyboard()
    setPageMode('list')
  }
  const searchAgain = (text: string) => {
    // A new field, because the old one may be about to report the text that was typed last.
    setField({ number: field.number + 1, text })
    onAddressQuery(text)
    dismissKeyboard()
  }
  const lookAround = (completion: PickupPointSuggestion) => {
    onLocationChanged({ ...DEFAULT_PRAGUE_REGION, ...completion })
    showList()
  }
  const pressFilter = (network: string) => {
    onFilterPress(network)
    showList()
  }

  return (
    <>
      <View style={styles.head}>
        {/* Without the navigation context, the field does not take the focus whenever the customer comes back. */}
        <NavigationContext.Provider value={undefined}>
          <DebouncedSearchInput
            key={field.number}
            placeholder="Vyhledat"
            defaultValue={field.text}
            onSearchChange={onAddressQuery}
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
      <PickupPointsListFilter
        filters={Object.fromEntries(filtersData.map(({ type }) => [type, chosenNetworks.includes(type)]))}
        badgeCount={getChosenNetworks(filtersData).length}
        onPress={pressFilter}
      />
      {pageMode === 'list' ? (
        failure ? (
          <PartFailure {...failure} />
        ) : (
          <PickUpPointsList {...list} data={pickupPointItems} />
        )
      ) : (
        <PickupPointsSearch addressCompletions={addressCompletions} onPress={lookAround} onHistoryPress={searchAgain} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: sizes.screenHorizontalPadding, paddingTop: gap.gap12, rowGap: gap.gap12 },
})
