import { z } from 'zod'
import { Message, PossibleValidationErrors, prepareTestPossibleError } from '@/components/forms/forms'
import type { RegistrationForm } from '@/state/session/registration'

/** Sent as it was typed, so a space at either end is refused and not cut off. */
const text = z
  .string()
  .refine((typed) => typed === typed.trim(), Message.noBeginningOrEndingSpace)
  .min(1, Message.required)

export const signUpSchema: z.ZodType<RegistrationForm, RegistrationForm> = z.object({
  email: text.superRefine(prepareTestPossibleError(PossibleValidationErrors.email)),
  phone: text.superRefine(prepareTestPossibleError(PossibleValidationErrors.telephone)),
  firstName: text,
  lastName: text,
  username: text.min(4, Message.minFourChars),
  password: z.string().min(1, Message.required).min(8, Message.minEightChars),
  countryId: z.string(),
  street: text.superRefine(prepareTestPossibleError(PossibleValidationErrors.street)),
  city: text.min(2, Message.minTwoChars),
  zipCode: text.superRefine(prepareTestPossibleError(PossibleValidationErrors.zipCode)),
  isMarketingAgreed: z.boolean(),
})
