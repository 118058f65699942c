import type { WatchDogItem } from '@/api/records/watchdog'
import { getStockOrPriceInfo } from './watchdogInfo'

const product = { availability: 'skladem 5 kusů' }

it.each([
  {
    item: { type: 'PRICE_CHANGE', lastPrice: 149.9, priceComparison: 79.8 },
    lines: ['Požadovaná cena (s DPH): 70.1 Kč', 'Aktuální cena (s DPH): 149.9 Kč'],
  },
  { item: { type: 'PRICE_CHANGE', lastPrice: 149 }, lines: ['Aktuální cena (s DPH): 149 Kč'] },
  { item: { type: 'PRICE_FALL', lastPrice: 149, priceComparison: 79 }, lines: [] },
  { item: { type: 'AVAILABILITY_STOCK', availability: 'NOSTOCK' }, lines: ['Stav na skladě: 0 kusů'] },
  { item: { type: 'AVAILABILITY_STOCK', availability: 'STOCK' }, lines: ['Stav na skladě: skladem 5 kusů'] },
  { item: { type: 'AVAILABILITY_CHANGE', availability: 'NOSTOCK' }, lines: [] },
])('a watchdog $item says $lines', ({ item, lines }) => {
  const info = getStockOrPriceInfo({ product, ...item } as unknown as WatchDogItem)
  expect(info.map(({ label, value }) => `${label} ${value}`)).toEqual(lines)
})
