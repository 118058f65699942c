import { zodResolver } from '@hookform/resolvers/zod'
import { useState } from 'react'
import { useForm } from 'react-hook-form'
import { z } from 'zod'
import { Button } from '@/components/buttons/Button'
import { FormTextInput, getReturnKey, useFormFields } from '@/components/forms/formFields'
import { REQUIRED_ERROR } from '@/components/forms/forms'
import { Typography } from '@/components/texts/Typography'
import type { ActionResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { gap } from '@/theme/tokens'
import { Refusal } from './Refusal'

const SIGN_IN_FIELDS = ['username', 'password'] as const

const schema = z.object({
  username: z.string().min(1, REQUIRED_ERROR),
  password: z.string().min(1, REQUIRED_ERROR),
})

type SignInValues = z.infer<typeof schema>

type SignInFormProps = {
  initialValues?: SignInValues
  onSubmit: (values: SignInValues) => Promise<ActionResult>
}

export const SignInForm = ({ initialValues = { username: '', password: '' }, onSubmit }: SignInFormProps) => {
  const [globalError, setGlobalError] = useState<string | null>(null)
  const form = useForm({ defaultValues: initialValues, resolver: zodResolver(schema) })
  const fields = useFormFields(form)

  const { run: submit, isRunning } = useSingleRun(
    form.handleSubmit(async (values) => {
      const result = await onSubmit(values)
      setGlobalError(result.ok ? null : result.error)
    }),
  )

  return (
    <>
      <Typography h2 semibold role="heading" marginVertical={gap.gap12}>
        Přihlášení
      </Typography>
      <FormTextInput
        {...getReturnKey(fields, SIGN_IN_FIELDS, 'username')}
        fields={fields}
        name="username"
        isErrorLate
        label="Uživatelské jméno"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        testID="testIDusername"
      />
      <FormTextInput
        {...getReturnKey(fields, SIGN_IN_FIELDS, 'password')}
        fields={fields}
        name="password"
        isErrorLate
        label="Heslo"
        variant="SECURE"
        autoComplete="current-password"
        testID="testIDpassword"
      />
      {globalError && <Refusal text={globalError} style={{ marginBottom: gap.gap8 }} />}
      <Button
        variant={isRunning ? 'LOADING' : 'NORMAL'}
        onPress={submit}
        style={{ marginTop: gap.gap4 }}
        testID="testIDRyxLogin"
      >
        {isRunning ? 'Přihlašování' : 'Přihlášení pomocí RYX účtu'}
      </Button>
    </>
  )
}
