import '../../../../tests/phone'
import { screen } from '@testing-library/react-native'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { renderApp } from '../../../../tests/render'
import { getPickupPointCard, MemoPickupPointsCard } from './PickupPointsCard'

const { pickupPoints } = createSampleShop({ now: Date.now(), pictureHost: '' })
const find = (network: string) => {
  const point = pickupPoints.find(({ type, unavailable }) => type === network && !unavailable)
  if (!point) throw new Error('The sample shop has no such point')
  return point
}
const [own, partner] = [find('RYX'), find('ZASILKOVNA')]
const CLOSED = /Momentálně nedostupné$/

it.each([
  { point: partner, hasGoods: true, ending: /69\sKč Pozítří$/ },
  { point: partner, hasGoods: false, ending: /69\sKč$/ },
  { point: own, hasGoods: true, ending: /Doprava zdarma Dnes do hodiny$/ },
  { point: { ...own, temporarilyClosed: true }, hasGoods: true, ending: CLOSED },
  { point: { ...partner, unavailable: true }, hasGoods: true, ending: CLOSED },
])('a card ends with $ending', async ({ point, hasGoods, ending }) => {
  await renderApp(<MemoPickupPointsCard {...getPickupPointCard(point, hasGoods)} />)
  expect(screen.getByText(ending)).toBeTruthy()
  expect(screen.getByText(`${point.address}, ${point.distance}km`)).toBeTruthy()
})

it('only a favourite place can be chosen from its card', async () => {
  const choose = jest.fn()
  for (const favorite of [true, false]) {
    await renderApp(
      <MemoPickupPointsCard {...getPickupPointCard({ ...own, favorite }, false)} onSelectPickupPoint={choose} />,
    )
    expect(screen.queryAllByRole('button', { name: 'Vyzvednout zde' })).toHaveLength(favorite ? 1 : 0)
  }
})
