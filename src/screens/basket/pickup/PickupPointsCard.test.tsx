import '../../../../tests/phone'
import { fireEvent, screen } from '@testing-library/react-native'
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

it.each([
  { change: { favorite: true }, buttons: 1, choices: 1 },
  { change: { favorite: true, temporarilyClosed: true }, buttons: 1, choices: 0 },
  { change: { favorite: false }, buttons: 0, choices: 0 },
])('only a favourite place that is open can be chosen from its card: $change', async ({ change, buttons, choices }) => {
  const choose = jest.fn()
  await renderApp(
    <MemoPickupPointsCard {...getPickupPointCard({ ...own, ...change }, false)} onSelectPickupPoint={choose} />,
  )
  const found = screen.queryAllByRole('button', { name: 'Vyzvednout zde' })
  for (const button of found) await fireEvent.press(button)
  expect([found.length, choose.mock.calls.length]).toEqual([buttons, choices])
})
