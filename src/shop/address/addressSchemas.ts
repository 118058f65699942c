import { z } from 'zod'
import { Message, PossibleValidationErrors, prepareTestPossibleError } from '@/components/forms/forms'

/** A rule sees a trimmed field without outer spaces; what is sent stays as it was typed. */
const trimmed = z.string().trim().min(1, Message.required)
const asTyped = z.string().min(1, Message.required)

const email = prepareTestPossibleError(PossibleValidationErrors.email)
const telephone = prepareTestPossibleError(PossibleValidationErrors.telephone)
const street = prepareTestPossibleError(PossibleValidationErrors.street)
const zipCode = prepareTestPossibleError(PossibleValidationErrors.zipCode)
const complementaryNote = z.string().superRefine(prepareTestPossibleError(PossibleValidationErrors.complementaryNote))
const city = trimmed.min(2, Message.minTwoChars)

/** Letters of any language, also those put together from a letter and its mark. */
const hasOnlyLetters = (text: string) => /^[\p{L}\p{M}\s-]*$/u.test(text)

export const billingAddressValidationSchema = z.object({
  email: trimmed.superRefine(email),
  telephone: asTyped.superRefine(telephone),
  firstName: trimmed,
  lastName: trimmed,
  street: asTyped.superRefine(street),
  city,
  zipCode: asTyped.superRefine(zipCode),
})

export const deliveryAddressValidationSchema = z.object({
  addressee: trimmed.min(2, Message.minTwoChars),
  complementaryNote,
  countryId: asTyped,
  street: trimmed.superRefine(street),
  city,
  zipCode: asTyped.superRefine(zipCode),
  telephone: z.string().superRefine(telephone),
})

export const nextAddressValidationSchema = z.object({
  addressee: trimmed.min(3, Message.minThreeChars),
  complementaryNote,
  street: asTyped.superRefine(street),
  city,
  zipCode: asTyped.superRefine(zipCode),
  telephone: asTyped.superRefine(telephone),
})

export const temporaryAddressValidationSchema = z.object({
  email: asTyped.superRefine(email),
  telephone: asTyped.superRefine(telephone),
  firstName: trimmed,
  lastName: trimmed,
  street: asTyped.superRefine(street),
  // The first message is shown: a wrong letter comes before a missing one.
  city: z
    .string()
    .refine(hasOnlyLetters, Message.cityLetters)
    .trim()
    .min(1, Message.required)
    .min(2, Message.minTwoChars),
  zipCode: asTyped.superRefine(zipCode),
})

export type BillingAddressValues = z.infer<typeof billingAddressValidationSchema>
export type DeliveryAddressValues = z.infer<typeof deliveryAddressValidationSchema>
export type NextAddressValues = z.infer<typeof nextAddressValidationSchema>
export type TemporaryAddressValues = z.infer<typeof temporaryAddressValidationSchema>
