import { z } from 'zod'
import { Message, PossibleValidationErrors, prepareTestPossibleError } from './forms'
import { getButtonVariant, onFormSubmitted } from './submitting'

type Field = keyof typeof PossibleValidationErrors

const getMessage = (field: Field, value: string) =>
  z.string().superRefine(prepareTestPossibleError(PossibleValidationErrors[field])).safeParse(value).error?.issues[0]
    ?.message

it.each<[Field, string, string | undefined]>([
  ['email', 'Jan.Novak@example.cz', undefined],
  ['email', 'jan@example.c', Message.email],
  ['email', 'jan novak@example.cz', Message.email],
  ['street', 'Dlouhá třída 1234/5b', undefined],
  ['street', 'Dlouhá', Message.street],
  ['street', ' Dlouhá 1', Message.noBeginningOrEndingSpace],
  ['zipCode', '110 00', undefined],
  ['zipCode', '110  00', Message.zip],
  ['zipCode', '110000', Message.zip],
  ['telephone', '602 123 456', undefined],
  ['telephone', '+420 222 333 444', undefined],
  ['telephone', '602 123', Message.telephone],
  ['telephone', '123 456 789', Message.invalidTelephone],
  ['telephone', '', undefined],
  ['complementaryNote', 'a'.repeat(33), undefined],
  ['complementaryNote', 'a'.repeat(34), 'maximální povolená délka je 33 znaků'],
])('%s "%s" says %s', (field, value, message) => {
  expect(getMessage(field, value)).toBe(message)
})

it.each([
  { isValid: false, isSubmitting: true, dirty: false, variant: 'LOADING' },
  { isValid: true, isSubmitting: false, dirty: false, variant: 'DISABLED' },
  { isValid: true, isSubmitting: false, dirty: undefined, variant: 'NORMAL' },
  { isValid: false, isSubmitting: false, dirty: true, variant: 'DISABLED' },
])('the submit button is $variant', ({ isValid, isSubmitting, dirty, variant }) => {
  expect(getButtonVariant(isValid, isSubmitting, dirty)).toBe(variant)
})

it('shows a success for three seconds', async () => {
  jest.useFakeTimers()
  const setStatus = jest.fn()
  const done = onFormSubmitted({ setSubmitting: jest.fn(), setStatus })

  await jest.advanceTimersByTimeAsync(2999)
  expect(setStatus.mock.calls).toEqual([[true]])
  await jest.advanceTimersByTimeAsync(1)
  await done
  expect(setStatus).toHaveBeenLastCalledWith(false)
  jest.useRealTimers()
})
