import type { PickupPointsFilter, PickupPointType } from '@/api/records/delivery'
import { getChosenNetworks, getMapKinds, switchNetwork } from './chosenNetworks'

const filter = (type: PickupPointType, selected: boolean) => ({ type, selected }) as PickupPointsFilter
const FILTERS = [filter('RYX', false), filter('ZASILKOVNA', true), filter('ULOZENKA', false)]

it.each([
  { when: 'the answer stands', asked: undefined, pressed: 'RYX', next: ['RYX', 'ZASILKOVNA'] },
  { when: 'the answer stands', asked: undefined, pressed: 'ZASILKOVNA', next: [] },
  // The second of two quick presses must not undo the first.
  {
    when: 'another press waits',
    asked: ['RYX', 'ZASILKOVNA'],
    pressed: 'ULOZENKA',
    next: ['RYX', 'ZASILKOVNA', 'ULOZENKA'],
  },
])('a press on $pressed while $when', ({ asked, pressed, next }) => {
  expect(switchNetwork(FILTERS, getChosenNetworks(FILTERS, asked), pressed)).toEqual(next)
})

it.each([
  { chosen: ['RYX', 'ZASILKOVNA'], kinds: ['RYX_STORE', 'FRANCHISE', 'ZASILKOVNA'] },
  { chosen: [], kinds: [] },
])('the map shows $kinds for $chosen', ({ chosen, kinds }) => {
  expect(getMapKinds(FILTERS.map(({ type }) => filter(type, chosen.includes(type))))).toEqual(kinds)
})
