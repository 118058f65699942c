import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { getPickupPointIcon, PICKUP_POINT_TYPES } from '@/screens/basket/pickup/networkIcons'
import { getPickupPointCard, MemoPickupPointsCard } from '@/screens/basket/pickup/PickupPointsCard'
import { FilterPill, PickupPointPill, PickupPointsListFilter } from '@/screens/basket/pickup/PickupPointsListFilter'
import { PickupPointsListPage } from '@/screens/basket/pickup/PickupPointsListPage'
import { PickupPointsCardSkeleton } from '@/screens/basket/pickup/skeletons'
import { PickupPointsMapPage } from '@/screens/basket/pickupMap/PickupPointsMapPage'
import { useCartCount } from '@/shop/cart/useCart'
import { ShopMap } from '@/shop/pickup/ShopMap'
import { createPlaces, SUGGESTED_PLACES } from '../../fixtures/places'
import { CatalogueCenterView, CatalogueScrollView, CatalogueView, stretched } from './frames'
import { MultiSelect } from './pickup/MultiSelect'
import { PickupPointsExpandedCard } from './pickup/PickupPointsExpandedCard'
import { PickupPointsExpandedCardSkeleton } from './pickup/PickupPointsExpandedCardSkeleton'
import { filter, items } from './records'
import type { StoryGroup } from './registry'

const NETWORKS = PICKUP_POINT_TYPES.map((id) => {
  const { title = id, count } = filter.find(({ type }) => type === id) ?? {}
  return { id, title: `${title} ${count ? `(${count})` : ''}`, Icon: getPickupPointIcon(id) }
})

const Networks = () => {
  const [selectedIds, setSelectedIds] = useState<string[]>([])
  const select = (ids: string[]) => {
    setSelectedIds(ids)
    Popup.show(`Selected ${JSON.stringify(ids)}`)
  }
  return <MultiSelect items={NETWORKS} selectedIds={selectedIds} onItemsSelected={select} />
}

const Card = ({ point }: { point?: PickupPoint }) => {
  const { cartItemsCount } = useCartCount()
  return point && <MemoPickupPointsCard {...getPickupPointCard(point, cartItemsCount > 0)} onSelectPickupPoint={noop} />
}

const [first, , third, , fifth, sixth] = items
const CARDS = [
  first,
  third && { ...third, unavailable: false },
  third && { ...third, unavailable: true },
  fifth && { ...fifth, type: 'WEDOBOX' as const },
  sixth && { ...sixth, type: 'ZASILKOVNA' as const },
  sixth && {
    ...sixth,
    type: 'ZASILKOVNA' as const,
    title: `${sixth.title} u vchodu do podchodu naproti staré tržnici`,
    address: `Ulice ${sixth.address}`,
  },
]

const ExpandedCard = ({ point }: { point?: PickupPoint }) => {
  const report = (label: string) => () => Popup.show(`Clicked on "${label}"`)
  return (
    point && (
      <PickupPointsExpandedCard
        data={point}
        onHidePress={report('Skrýt detail pobočky')}
        onPickupPress={report('Vyzvednout zde')}
      />
    )
  )
}

const WholeFilter = () => {
  const [filters, setFilters] = useState<Record<string, boolean>>({
    RYX: true,
    ZASILKOVNA: false,
    ULOZENKA: false,
    WEDOBOX: false,
  })
  return (
    <PickupPointsListFilter filters={filters} onPress={(type) => setFilters({ ...filters, [type]: !filters[type] })} />
  )
}

const Pills = () => {
  const press = () => Popup.show('Clicked on pill')
  return (
    <View style={styles.pills}>
      <FilterPill />
      <FilterPill badgeCount={1} />
      <PickupPointPill text="Pobočky RYX" isSelected onPress={press} />
      <PickupPointPill text="Pobočky RYX" isSelected={false} onPress={press} />
    </View>
  )
}

const List = () => {
  const [filters, setFilters] = useState(filter)
  return (
    <PickupPointsListPage
      pickupPointItems={items}
      filtersData={filters}
      addressCompletions={SUGGESTED_PLACES.slice(0, 5)}
      onLocationChanged={(region) => Popup.show(`Location changed to ${JSON.stringify(region)}`)}
      onAddressQuery={(text) => Popup.show(`Queried address ${text}`)}
      onSelectPickupPoint={(id) => Popup.show(`Pickup point selected ${id}`)}
      onPressPickupPoint={(id) => Popup.show(`Pickup point pressed ${id}`)}
      onFilterPress={(type) =>
        setFilters(filters.map((entry) => (entry.type === type ? { ...entry, selected: !entry.selected } : entry)))
      }
    />
  )
}

const WholeMap = () => (
  <View style={styles.map}>
    <PickupPointsMapPage
      onPickupPointPress={(id) => Popup.show(`Pressed pickup point ${id}`)}
      onRegionChange={(region) => Popup.show(`Coords should be changed to ${JSON.stringify(region)}`)}
    />
  </View>
)

const partner = createPlaces({ now: 0, pictureHost: BUILD_SETTINGS.imageHost }).find(
  ({ shop }) => shop.type === 'ZASILKOVNA',
)

const StoreMap = (props: Omit<ComponentProps<typeof ShopMap>, 'shop'>) =>
  partner && <ShopMap shop={partner.shop} {...props} />

export const pickupStories: StoryGroup[] = [
  {
    title: 'MultiSelect',
    frame: CatalogueCenterView,
    style: stretched,
    stories: { default: Networks },
  },
  {
    title: 'Pickup points',
    frame: CatalogueScrollView,
    stories: {
      card: () => (
        <View>
          {CARDS.map((point, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: some cards show the same point
            <Card key={index} point={point} />
          ))}
        </View>
      ),
    },
  },
  {
    title: 'Pickup points',
    frame: CatalogueView,
    stories: {
      'card skeleton': () => <PickupPointsCardSkeleton />,
      'card skeleton & real card': () => (
        <View>
          <Card point={first} />
          <PickupPointsCardSkeleton />
        </View>
      ),
    },
  },
  {
    title: 'Pickup points',
    frame: CatalogueScrollView,
    stories: {
      'expanded card': () => (
        <View>
          <ExpandedCard point={first} />
          <ExpandedCard point={items[16]} />
        </View>
      ),
    },
  },
  {
    title: 'Pickup points',
    frame: CatalogueView,
    stories: {
      'detail skeleton': () => <PickupPointsExpandedCardSkeleton />,
      'whole filter': WholeFilter,
      'filter pill': Pills,
      list: List,
      map: WholeMap,
    },
  },
  {
    title: 'ShopMap',
    frame: CatalogueView,
    style: stretched,
    stories: {
      'onPressAction=navigate': () => <StoreMap onPressAction="navigate" />,
      'onPressAction=showDetail': () => <StoreMap onPressAction="showDetail" />,
      'showAddressBox=true': () => <StoreMap showAddressBox onPressAction="none" />,
    },
  },
]

const styles = StyleSheet.create({
  pills: { alignItems: 'flex-start', gap: 12 },
  // To the edges of the screen.
  map: { flex: 1, marginHorizontal: -10 },
})
