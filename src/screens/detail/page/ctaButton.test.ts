import { CountdownAvailability } from '@/shop/offers/countdown'
import { type CtaState, getCtaButton } from './ctaButton'

const SALEABLE: CtaState = {
  offer: CountdownAvailability.NEVER_ACTIVE,
  isRequested: false,
  availability: 'skladem',
  isVanillaItemsDiff: false,
  isSaleable: true,
  isInCart: false,
}
const { WILL_BE_ACTIVE, WAS_ACTIVE } = CountdownAvailability

it.each<{ state: Partial<CtaState>; button: unknown[] }>([
  { state: {}, button: ['Přidat do košíku', 'ADD', 'NORMAL'] },
  { state: { isInCart: true }, button: ['V košíku', 'ADD', 'SUCCESS'] },
  { state: { isInCart: true, offer: WAS_ACTIVE }, button: ['V košíku', 'ADD', 'DISABLED'] },
  { state: { isVanillaItemsDiff: true, offer: WAS_ACTIVE }, button: ['Změnit konfiguraci', 'ADD', 'SUCCESS'] },
  {
    state: { isVanillaItemsDiff: true, availability: 'Není skladem' },
    button: ['Přidat do košíku', 'WARN', undefined],
  },
  { state: { availability: 'není skladem' }, button: ['Přidat do košíku', 'ADD', 'NORMAL'] },
  {
    state: { isRequested: true, availability: 'Není skladem' },
    button: ['Mám zájem o konfiguraci', 'INQUIRE', undefined],
  },
  { state: { isRequested: true, offer: WILL_BE_ACTIVE }, button: ['Již brzy', undefined, 'DISABLED'] },
  { state: { isSaleable: false, isVanillaItemsDiff: true }, button: ['Informovat', 'WATCH', 'NORMAL'] },
])('the button $button for $state', ({ state, button }) => {
  const { label, action, variant } = getCtaButton({ ...SALEABLE, ...state })
  expect([label, action, variant]).toEqual(button)
})
