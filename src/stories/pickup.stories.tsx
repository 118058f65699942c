import { View } from 'react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { noop } from '@/core/presence'
import { getPickupPointIcon, PICKUP_POINT_TYPES } from '@/shop/pickup/networkIcons'
import { OpenHourChanges, OpeningHours } from '@/shop/pickup/OpeningHours'
import { getPickupPointCard, MemoPickupPointsCard } from '@/shop/pickup/PickupPointsCard'
import { PickupPointsExpandedCard } from '@/shop/pickup/PickupPointsExpandedCard'
import { PickupPointsCardSkeleton, PickupPointsExpandedCardSkeleton } from '@/shop/pickup/skeletons'
import { createPlaces } from '../../fixtures/places'
import type { Stories } from './registry'

const PLACES = createPlaces({ now: Date.now(), pictureHost: '' })

const find = (matches: (point: PickupPoint) => boolean) => {
  const place = PLACES.find(({ point }) => matches(point))
  if (!place) {
    throw new Error('The sample shop has no such place')
  }
  return place
}

const favorite = find((point) => point.favorite)
const partner = find(({ type }) => type === 'ULOZENKA')
const closed = find(({ unavailable, temporarilyClosed }) => unavailable || temporarilyClosed)

export const stories: Stories = {
  'cards in a list': () => (
    <View>
      {[favorite, partner, closed].map(({ point }) => (
        <MemoPickupPointsCard
          key={point.id}
          {...getPickupPointCard(point, true)}
          onPress={noop}
          onSelectPickupPoint={noop}
        />
      ))}
      <PickupPointsCardSkeleton />
    </View>
  ),
  'with hours and photos': () => (
    <PickupPointsExpandedCard data={favorite.point} onHidePress={noop} onPickupPress={noop} />
  ),
  'still loading': () => <PickupPointsExpandedCardSkeleton />,
  networks: () => (
    <View style={{ flexDirection: 'row', columnGap: 12 }}>
      {PICKUP_POINT_TYPES.map((type) => {
        const Icon = getPickupPointIcon(type)
        return Icon && <Icon key={type} size={40} />
      })}
    </View>
  ),
  'opening hours': () => (
    <View>
      <OpenHourChanges hours={favorite.shop.openHourChanges} />
      <OpeningHours hours={favorite.shop.openHours} />
    </View>
  ),
}
