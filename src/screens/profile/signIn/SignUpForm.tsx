import { zodResolver } from '@hookform/resolvers/zod'
import { useState } from 'react'
import { useController, useForm } from 'react-hook-form'
import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { FormSelect, FormTextInput, getReturnKey, useFormFields } from '@/components/forms/formFields'
import { styles } from '@/components/forms/forms'
import { getButtonVariant } from '@/components/forms/submitting'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import type { TextInputProps } from '@/components/inputs/TextInput'
import { Spacer } from '@/components/layout/Spacer'
import { BlueBox } from '@/components/notices/boxes'
import { Modal, type ModalControl } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import type { ActionResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { PLACE_FIELDS, TELEPHONE_FIELD } from '@/shop/address/placeFields'
import type { RegistrationForm } from '@/state/session/registration'
import { fonts, gap, sizes } from '@/theme/tokens'
import { COUNTRIES } from '../addresses/countries'
import { Refusal } from './Refusal'
import { signUpSchema } from './signUpSchema'

type Key = Exclude<keyof RegistrationForm, 'countryId' | 'isMarketingAgreed'>
type Row = [Key, Omit<TextInputProps, 'text'> & { label: string }]

const CONTACT_ROWS: Row[] = [
  ['email', { label: 'E-mail *', keyboardType: 'email-address', autoComplete: 'email' }],
  ['phone', TELEPHONE_FIELD],
  ['firstName', { label: 'Jméno *', autoComplete: 'given-name' }],
  ['lastName', { label: 'Příjmení *', autoCapitalize: 'words', autoComplete: 'family-name' }],
]
const REGISTRATION_ROWS: Row[] = [
  ['username', { label: 'Uživatelské jméno *', autoCapitalize: 'none', autoComplete: 'username' }],
  ['password', { label: 'Heslo *', variant: 'SECURE', autoComplete: 'new-password' }],
]
const BILLING_ROWS: Row[] = [
  ['street', { ...PLACE_FIELDS.street, label: 'Ulice a č.p. *' }],
  ['city', PLACE_FIELDS.city],
  ['zipCode', PLACE_FIELDS.zipCode],
]
const CHAIN = [...CONTACT_ROWS, ...REGISTRATION_ROWS, ...BILLING_ROWS].map(([key]) => key)

const initialSignUpValues: RegistrationForm = {
  email: '',
  phone: '',
  firstName: '',
  lastName: '',
  username: '',
  password: '',
  countryId: '0',
  street: '',
  city: '',
  zipCode: '',
  isMarketingAgreed: false,
}

type Submit = (values: RegistrationForm) => Promise<ActionResult>

type SignUpFormProps = {
  onSubmit: Submit
  /** Registers although the e-mail address has an account. */
  onSubmitDuplicateMail: Submit
  duplicateMail: ModalControl
  toLoginPage: () => void
}

export const SignUpForm = ({ onSubmit, onSubmitDuplicateMail, duplicateMail, toLoginPage }: SignUpFormProps) => {
  const [globalError, setGlobalError] = useState<string | null>(null)
  const form = useForm({ defaultValues: initialSignUpValues, resolver: zodResolver(signUpSchema) })
  const { isValid, isDirty } = form.formState
  const fields = useFormFields(form)
  const { field: marketing } = useController({ control: form.control, name: 'isMarketingAgreed' })

  const { run: send, isRunning } = useSingleRun((submit: Submit) =>
    form.handleSubmit(async (values) => {
      const result = await submit(values)
      setGlobalError(result.ok ? null : result.error)
    })(),
  )

  const renderRows = (rows: Row[]) =>
    rows.map(([name, field]) => (
      <FormTextInput
        key={name}
        {...field}
        {...getReturnKey(fields, CHAIN, name)}
        fields={fields}
        name={name}
        isErrorLate
      />
    ))

  return (
    <View style={styles.form}>
      <Heading title="Kontaktní údaje" />
      {renderRows(CONTACT_ROWS)}
      <Heading title="Registrační údaje" />
      {renderRows(REGISTRATION_ROWS)}
      <Heading title="Fakturační údaje" />
      <FormSelect fields={fields} name="countryId" label="Stát" items={COUNTRIES} />
      {renderRows(BILLING_ROWS)}
      <CheckBoxWithText
        label="Souhlasím se zasíláním marketingových materiálů od společnosti Ryxshop s.r.o. na uvedený e-mail."
        checked={marketing.value}
        toggle={(flip) => marketing.onChange(flip(marketing.value))}
        titleStyle={{ fontFamily: fonts.Regular }}
        style={{ marginTop: sizes.screenHorizontalPadding }}
      />
      {globalError && <Refusal text={globalError} style={{ marginTop: gap.gap16 }} />}
      <BlueBox text="Vaše osobní údaje zpracováváme také pro vedení Vašeho uživatelského účtu a další účely. Bližší informace o zpracování osobních údajů, zejména dalších účelech zpracování, předávání údajů mimo EU a vašich právech, najdete v sekci Moje RYX > Principy ochrany soukromí." />
      <Button variant={getButtonVariant(isValid, isRunning, isDirty)} onPress={() => send(onSubmit)}>
        Zaregistrovat
      </Button>
      <Modal {...duplicateMail} title="Duplicitní e-mail.">
        <Typography>
          {'Tato emailová adresa jej již používána. Pokud chcete můžete se '}
          <Typography link role="link" onPress={toLoginPage}>
            přihlásit.
          </Typography>
        </Typography>
        <Spacer height={14} />
        <Button variant={isRunning ? 'LOADING' : 'NORMAL'} onPress={() => send(onSubmitDuplicateMail)}>
          Zaregistrovat
        </Button>
      </Modal>
    </View>
  )
}

const Heading = ({ title }: { title: string }) => (
  <Typography h3 bold role="heading" marginVertical={gap.gap12}>
    {title}
  </Typography>
)
