import type { z } from 'zod'
import { Message } from '@/components/forms/forms'
import {
  billingAddressValidationSchema as billing,
  deliveryAddressValidationSchema as delivery,
  nextAddressValidationSchema as next,
  temporaryAddressValidationSchema as temporary,
} from './addressSchemas'

const getMessage = (schema: z.ZodObject, field: string, text: string) =>
  schema.shape[field]?.safeParse(text).error?.issues[0]?.message

it.each([
  ['a town of blanks is none', billing, 'city', '   ', Message.required],
  ['a short town', delivery, 'city', 'Aš', undefined],
  ['one letter', next, 'city', 'A', Message.minTwoChars],
  ['a district number for a known customer', billing, 'city', 'Praha 4', undefined],
  ['a district number for a guest', temporary, 'city', 'Praha 4', Message.cityLetters],
  ['the wrong character before the missing one', temporary, 'city', '4', Message.cityLetters],
  ['decomposed accents', temporary, 'city', 'Ústí nad Labem-město'.normalize('NFD'), undefined],
  ['an empty town of a guest', temporary, 'city', '', Message.required],
  ['a trimmed street', delivery, 'street', 'Dlouhá 1 ', undefined],
  ['a street as typed', billing, 'street', 'Dlouhá 1 ', Message.noBeginningOrEndingSpace],
  ['a trimmed e-mail', billing, 'email', ' jana@example.com', undefined],
  ['an e-mail as typed', temporary, 'email', ' jana@example.com', Message.email],
  ['a telephone that may be missing', delivery, 'telephone', '', undefined],
  ['a telephone that may not', next, 'telephone', '', Message.required],
  ['a recipient of two letters', delivery, 'addressee', 'Jo', undefined],
  ['the same where three are needed', next, 'addressee', 'Jo', Message.minThreeChars],
])('%s', (_, schema, field, text, message) => {
  expect(getMessage(schema, field, text)).toBe(message)
})
