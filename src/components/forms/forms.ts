import { isPossiblePhoneNumber, isValidPhoneNumber } from 'libphonenumber-js/max'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { gap, sizes } from '@/theme/tokens'

export const REQUIRED_ERROR = 'Hodnota je povinná'
export const NOT_PRICE_NUMBER_ERROR = 'Cena musí být číslo'
export const HIGHER_THAN_ZERO_ERROR = 'Cena musí být vyšší než 0'

export const Message = {
  zip: 'nesprávný formát PSČ',
  telephone: 'nesprávný formát telefonního čísla (+420602xxxxxx; 602 xxx xxx)',
  invalidTelephone: 'neexistující číslo',
  street: 'ulice musí být ve tvaru Ulice 1234/5b nebo Ulice 1',
  noBeginningOrEndingSpace: 'první a poslední znak nesmí být mezera',
  city: 'minimální povolená délka je 2 znaky',
  cityLetters: 'nesprávný formát obce',
  minThreeChars: 'minimální povolená délka je 3 znaky',
  minTwoChars: 'minimální povolená délka je 2 znaky',
  minEightChars: 'minimální povolená délka je 8 znaků',
  passwordSignIn: 'vyplňte heslo',
  minFourChars: 'minimální povolená délka je 4 znaky',
  usernameSignIn: 'vyplňte uživatelské jméno',
  required: 'tento údaj je povinný',
  email: 'nesprávný tvar e-mailu',
  firstName: 'může obsahovat jen písmena a mezery',
  lastName: 'může obsahovat jen písmena a mezery',
}

export const Regex = {
  zip: /^[0-9]{3}[-\s.]?[0-9]{2}$/,
  street: /[\w]+.*\s[0-9]+.*$/,
  noBeginningOrEndingSpace: /^[^\s].+[^\s]$/,
  email: /^(([^<>()[\].,;:\s@"]+(\.[^<>()[\].,;:\s@"]+)*)|(".+"))@(([^<>()[\].,;:\s@"]+\.)+[^<>()[\].,;:\s@"]{2,})$/i,
  complementaryNote: /^.{0,33}$/,
}

export type PossibleError = { checkInvalid: (value: string) => boolean; message: string }

export const createRegexInvalidationChecker = (pattern: RegExp) => (value: string) => !pattern.test(value)

/** The checks of a field in the order in which their messages are shown. */
export const PossibleValidationErrors = {
  email: [{ checkInvalid: createRegexInvalidationChecker(Regex.email), message: Message.email }],
  street: [
    { checkInvalid: createRegexInvalidationChecker(Regex.street), message: Message.street },
    {
      checkInvalid: createRegexInvalidationChecker(Regex.noBeginningOrEndingSpace),
      message: Message.noBeginningOrEndingSpace,
    },
  ],
  zipCode: [{ checkInvalid: createRegexInvalidationChecker(Regex.zip), message: Message.zip }],
  telephone: [
    { checkInvalid: (value) => !isPossiblePhoneNumber(value, 'CZ'), message: Message.telephone },
    { checkInvalid: (value) => !isValidPhoneNumber(value, 'CZ'), message: Message.invalidTelephone },
  ],
  complementaryNote: [
    {
      checkInvalid: createRegexInvalidationChecker(Regex.complementaryNote),
      message: 'maximální povolená délka je 33 znaků',
    },
  ],
} satisfies Record<string, PossibleError[]>

export const findPossibleError = (possibleErrors: PossibleError[], value: string) =>
  possibleErrors.find(({ checkInvalid }) => checkInvalid(value))

type ReportIssue = { addIssue: (issue: { code: 'custom'; message: string }) => void }

/** A rule for `superRefine` of a text field. An empty value passes: that is the required rule's business. */
export const prepareTestPossibleError =
  (possibleErrors: PossibleError[]) =>
  (value: string | undefined, { addIssue }: ReportIssue) => {
    const error = value ? findPossibleError(possibleErrors, value) : undefined
    if (error) {
      addIssue({ code: 'custom', message: error.message })
    }
  }

/** Remembers the field marked last; losing the focus does not clear the mark. */
export const useFormFocus = <Field extends string>(first?: Field) => {
  const [focused, setFocused] = useState(first)
  return {
    onFocusChange: (field: Field) => () => setFocused(field),
    checkIsFocused: (field: Field) => field === focused,
  }
}

export const styles = StyleSheet.create({
  form: { flex: 1, padding: sizes.screenHorizontalPadding, paddingTop: 6 },
  spacer: { flexGrow: 1 },
  button: { marginTop: gap.gap12 },
  // Unused so far.
  inputContainer: { marginTop: 6 },
  reviewNameInput: { marginTop: gap.gap8, marginBottom: 0 },
  modalLoginButton: { height: 18 },
})
