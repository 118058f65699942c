import { createPickupPointRecords } from '../../../fixtures/records/pickupPoints'
import { sortSinceToday } from './OrderPickupOpeningHours'

it('begins the week with today', () => {
  const [point] = createPickupPointRecords('').items
  const days = point ? sortSinceToday(point.openingHours) : []
  expect(days.map(({ relativeDayName }) => relativeDayName)).toEqual([
    'Dnes',
    'Zítra',
    'Pozítří',
    'Pátek',
    'Sobota',
    'Neděle',
    'Pondělí',
  ])
})
