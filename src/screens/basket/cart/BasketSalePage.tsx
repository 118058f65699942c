import { useState } from 'react'
import { Button, getVariant } from '@/components/buttons/Button'
import { TextInput } from '@/components/inputs/TextInput'
import { Spacer } from '@/components/layout/Spacer'
import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { Typography } from '@/components/texts/Typography'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { useCartAddDiscount } from '@/shop/cart/useCartChanges'
import { gap } from '@/theme/tokens'

export const BasketSalePage = () => {
  const [code, setCode] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  const [errorText, setErrorText] = useState<string>()
  const addDiscount = useCartAddDiscount()
  const leave = useLeaving()

  const { run: add, isRunning } = useSingleRun(async () => {
    setErrorText(undefined)
    const result = await addDiscount(code)
    if (result.status === PromiseStatus.FAIL) {
      setErrorText(result.error)
      return
    }
    dismissKeyboard()
    leave()
  })

  return (
    <Template padding fullscreen animate={false}>
      <Typography bold h3 role="heading" marginBottom={gap.gap12}>
        Vyplňte kód
      </Typography>
      <TextInput
        label="Kód"
        text={code}
        onChangeText={setCode}
        focused={isFocused}
        onFocused={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        errorText={errorText}
        autoCapitalize="none"
        autoCorrect={false}
      />
      <Spacer fullHeight />
      <Button variant={getVariant(isRunning, code === '')} onPress={add}>
        Přidat
      </Button>
    </Template>
  )
}
