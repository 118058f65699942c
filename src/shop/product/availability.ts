import { hasString } from '@/core/texts'
import type { ColorTable, ColorToken } from '@/theme/colorTokens'
import { useColors } from '@/theme/useColors'

/** The server's prefix of a delivery date. Alone, without a date, it tells nothing. */
const EMPTY_DELIVERY_DATE = 'Předpokládaný termín dodání: '

export const isAvailabilityShown = (availability?: string | null): availability is string =>
  !!availability && availability !== EMPTY_DELIVERY_DATE

const WORD_TOKENS = new Map<string | null | undefined, ColorToken>([
  ['red', 'text-availability-negative'],
  ['green', 'text-availability-positive'],
  ['blue', 'text-availability-neutral2'],
  ['gray', 'text-availability-disabled'],
  [null, 'text-primary'],
])

/** The look of an availability told by a colour word. An unknown word leaves the caller's own colour. */
export const getAvailabilityStyle = (table: ColorTable, word?: string | null) => {
  const token = WORD_TOKENS.get(word)
  return token ? { color: table[token], borderColor: table[token] } : {}
}

/** The colour of an availability told in words. */
export const getAvailabilityToken = (availability = '') => {
  // First, because "není skladem" holds both words.
  if (hasString(availability, 'není')) {
    return 'text-availability-negative'
  }
  return hasString(availability, 'skladem') || hasString(availability, 'dodání do')
    ? 'text-availability-positive'
    : 'text-availability-neutral'
}

export const useAvailabilityColor = (availability?: string | null) =>
  useColors()[getAvailabilityToken(availability ?? '')]
