import '../../../../tests/phone'
import { screen } from '@testing-library/react-native'
import type { PickupPoint } from '@/api/records/delivery'
import { getDeliveryIcon, getDeliverySvg, getPaymentSvg } from '@/shop/delivery/icons'
import { renderApp } from '../../../../tests/render'
import { DeliveryItemTitle } from './DeliveryItemTitle'
import { getDeliveryId, getDeliveryPrice, getDeliveryTime, getDeliveryTitles, getSelectedId } from './delivery'
import { PriceTypography } from './PriceTypography'

const POINT = {
  type: 'ZASILKOVNA',
  title: 'Brno - střed',
  price: { priceInclVat: 69 },
  availability: 'zítra',
  transportTypeGroupId: 0,
} as PickupPoint
const OFFICE = { id: '60200', name: 'Brno 2', street: 'Nádražní 1', price: 89, deliveryId: '17', time: 'pozítří' }

it.each([
  {
    delivery: { kind: 'delivery' as const, data: { id: 0, name: 'Kurýr', price: 0, time: 'dnes' } },
    told: [{ title: 'Kurýr' }, 0, 'dnes', '0', '0'],
  },
  {
    delivery: { kind: 'pickupPoint' as const, data: POINT },
    told: [{ title: 'Osobní odběr', subTitle: 'Brno - střed' }, 69, 'zítra', '0', 'pickupPoints'],
  },
  {
    delivery: { kind: 'postOffice' as const, data: OFFICE },
    told: [{ title: 'Česká pošta - Na poštu', subTitle: 'Brno 2' }, 89, 'pozítří', '17', '17'],
  },
  { delivery: null, told: [undefined, undefined, undefined, undefined, undefined] },
])('tells what was chosen: $delivery.kind', ({ delivery, told }) => {
  const getters = [getDeliveryTitles, getDeliveryPrice, getDeliveryTime, getDeliveryId, getSelectedId]
  expect(getters.map((get) => get(delivery))).toEqual(told)
})

it.each([
  { icon: getDeliverySvg('18', 'PPL'), like: getDeliverySvg(null, 'Na poštu') },
  { icon: getDeliverySvg('999', 'DPD kurýr'), like: getDeliverySvg('3') },
  { icon: getDeliverySvg(null, 'Expresní KURÝR'), like: getDeliverySvg('13') },
  { icon: getDeliverySvg(null, 'We|Do box'), like: getDeliverySvg('501') },
  { icon: getDeliverySvg(null, 'Ulozenka'), like: getDeliverySvg() },
  { icon: getDeliveryIcon({ kind: 'pickupPoint', data: POINT }), like: getDeliverySvg(null, 'Zásilkovna') },
  { icon: getDeliveryIcon({ kind: 'pickupPoint', data: { ...POINT, type: 'NEW' as never } }), like: getDeliverySvg() },
  { icon: getPaymentSvg('PT.1-AAAAAAAAAAAAAAAAAAAAA', 'Kartou'), like: getPaymentSvg(null, 'Dobírka') },
  { icon: getPaymentSvg(null, 'Google Pay kartou'), like: getPaymentSvg(null, 'google') },
  { icon: getPaymentSvg(null, 'Neznámá'), like: getPaymentSvg() },
])('finds an icon by the id, else by the first fitting word of the name', ({ icon, like }) => {
  expect(icon).toBe(like)
})

it.each([
  { element: <PriceTypography price={1299.6} points={120} />, text: '1\u00a0300\u00a0Kč + 120\u00a0b' },
  { element: <PriceTypography price={0} points={0} shouldAddComma />, text: 'Zdarma, ' },
  { element: <DeliveryItemTitle title="" availability="čtvrtek 24. 12" />, text: 'Čtvrtek 24. 12' },
  { element: <DeliveryItemTitle title="" price={0} availability="dnes" />, text: 'Zdarma, Dnes' },
])('writes "$text"', async ({ element, text }) => {
  await renderApp(element)
  expect(screen.getByText(text)).toBeTruthy()
})
