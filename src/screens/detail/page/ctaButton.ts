import type { ButtonStatus, ButtonVariant } from '@/components/buttons/Button'
import { CountdownAvailability } from '@/shop/offers/countdown'

/** The server's exact words. */
export const NOT_IN_STOCK = 'Není skladem'

export type CtaState = {
  offer: CountdownAvailability
  /** The chosen configuration is built on request only. */
  isRequested: boolean
  availability?: string
  /** The basket holds the product with other parts than those now chosen. */
  isVanillaItemsDiff: boolean
  isSaleable: boolean
  isInCart: boolean
}

export type CtaButton = {
  label: string
  action?: 'INQUIRE' | 'WARN' | 'ADD' | 'WATCH'
  status?: ButtonStatus
  variant?: ButtonVariant
}

/** The one step onward that the product page offers. The first rule that fits decides. */
export const getCtaButton = (state: CtaState): CtaButton => {
  const { offer, isRequested, availability, isVanillaItemsDiff, isSaleable, isInCart } = state
  const cartVariant = isInCart ? 'SUCCESS' : 'NORMAL'

  if (offer === CountdownAvailability.WILL_BE_ACTIVE) {
    return { label: 'Již brzy', variant: 'DISABLED' }
  }
  if (isRequested) {
    return { label: 'Mám zájem o konfiguraci', action: 'INQUIRE', status: 'SECONDARY' }
  }
  if (availability === NOT_IN_STOCK) {
    return { label: 'Přidat do košíku', action: 'WARN' }
  }
  if (isSaleable && isVanillaItemsDiff) {
    return { label: 'Změnit konfiguraci', action: 'ADD', variant: 'SUCCESS' }
  }
  if (isSaleable) {
    const isOver = offer === CountdownAvailability.WAS_ACTIVE
    return {
      label: isInCart ? 'V košíku' : 'Přidat do košíku',
      action: 'ADD',
      variant: isOver ? 'DISABLED' : cartVariant,
    }
  }
  return { label: 'Informovat', action: 'WATCH', status: 'SECONDARY', variant: cartVariant }
}
