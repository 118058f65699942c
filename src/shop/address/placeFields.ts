import { TOWN_AUTOFILL } from '@/platform/system/autofill'

/** The fields that the forms of a delivery address share. */
export const PLACE_FIELDS = {
  street: { label: 'Ulice a číslo popisné *', autoComplete: 'street-address' },
  city: { label: 'Obec *', autoComplete: TOWN_AUTOFILL, textContentType: 'addressCity' },
  zipCode: { label: 'PSČ *', keyboardType: 'number-pad', autoComplete: 'postal-code' },
} as const

export const TELEPHONE_FIELD = { label: 'Telefon *', keyboardType: 'phone-pad', autoComplete: 'tel' } as const
