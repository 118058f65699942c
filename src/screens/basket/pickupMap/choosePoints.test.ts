import { choosePoints } from './choosePoints'

const REGION = { latitude: 50, longitude: 14, latitudeDelta: 1, longitudeDelta: 1 }
const POINTS = {
  RYX_STORE: [
    { id: 'centre', latitude: 50, longitude: 14 },
    { id: 'far', latitude: 49, longitude: 14 },
  ],
  ZASILKOVNA: [
    { id: 'beside', latitude: 50.001, longitude: 14.001 },
    { id: 'corner', latitude: 50.4, longitude: 13.6 },
  ],
}

it.each([
  { kinds: [], shown: ['centre', 'corner'] },
  { kinds: ['ZASILKOVNA'], shown: ['beside', 'corner'] },
  { kinds: ['RYX_STORE', 'FRANCHISE'], shown: ['centre'] },
])('shows $shown for the kinds $kinds', ({ kinds, shown }) => {
  expect(choosePoints(POINTS, kinds, REGION).map(({ id }) => id)).toEqual(shown)
})
