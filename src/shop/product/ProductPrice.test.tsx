import { renderHook, screen } from '@testing-library/react-native'
import type { ComponentProps, PropsWithChildren } from 'react'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { LIGHT_COLORS } from '@/theme/colorTokens'
import { renderApp } from '../../../tests/render'
import { useAvailabilityColor } from './availability'
import { ProductPrice } from './ProductPrice'

const withPoints = { priceInMoneyInclVat: 4000, priceInMoneyExclVat: 3306, priceInPoints: 300 }
const reduced = { normalPrice: 7000, actionPrice: 5000, extraPriceDiff: 1000, sale: '29%' }

it.each<[string, ComponentProps<typeof ProductPrice>, string[]]>([
  ['the regular price alone', { normalPrice: 7000, extraPriceDiff: 1000 }, ['8 000 Kč']],
  ['a better price under the regular one', reduced, ['29% sleva', '7 000 Kč', '6 000 Kč']],
  [
    'them side by side',
    { ...reduced, horizontal: true, priceText: '399 Kč/kg' },
    ['399 Kč/kg', '6 000 Kč', '7 000 Kč'],
  ],
  [
    'the price in points only when asked to',
    { ...reduced, priceWithPoints: withPoints, sale: '' },
    ['7 000 Kč', '6 000 Kč'],
  ],
  [
    'a price paid partly in points',
    { ...reduced, horizontal: true, priceWithPoints: withPoints, showPriceWithPoints: true },
    ['5 000 Kč', '+ 300 b'],
  ],
  [
    'no price in points without points',
    { ...reduced, priceWithPoints: { ...withPoints, priceInPoints: null }, showPriceWithPoints: true, sale: '' },
    ['7 000 Kč', '6 000 Kč'],
  ],
  [
    'the price alone that a configuration has made higher than the regular one',
    { ...reduced, extraPriceDiff: 3000 },
    ['8 000 Kč'],
  ],
])('shows %s, with the cost of the configuration on what is paid', async (_, props, texts) => {
  await renderApp(<ProductPrice {...props} />)
  const shown = screen.getAllByText(/./).map(({ props: { children } }) => [children].flat().join(''))
  expect(shown.map((text) => text.replaceAll('\u00a0', ' '))).toEqual(texts)
})

const LightTheme = ({ children }: PropsWithChildren) => (
  <ColorThemeProvider defaultTheme="LIGHT">{children}</ColorThemeProvider>
)

it.each([
  ['Není skladem', 'text-availability-negative'],
  ['Skladem 5 a více kusů', 'text-availability-positive'],
  ['DODÁNÍ DO 3 dnů', 'text-availability-positive'],
  ['Na vyžádání', 'text-availability-neutral'],
  [undefined, 'text-availability-neutral'],
] as const)('colours "%s" as %s', async (availability, token) => {
  const { result } = await renderHook(() => useAvailabilityColor(availability), { wrapper: LightTheme })
  expect(result.current).toBe(LIGHT_COLORS[token])
})
