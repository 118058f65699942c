import { useState } from 'react'
import { Button, getVariant } from '@/components/buttons/Button'
import { TextInput } from '@/components/inputs/TextInput'
import { Spacer } from '@/components/layout/Spacer'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { ScreenProps } from '@/navigation/routes'
import { dismissKeyboard } from '@/platform/drawing/keyboard'
import { useCartAddDiscount } from '@/shop/cart/useCartChanges'
import { gap } from '@/theme/tokens'

export const BasketSalePage = ({ navigation }: ScreenProps<'RootBasketSale'>) => {
  const [code, setCode] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  const [errorText, setErrorText] = useState<string>()
  const addDiscount = useCartAddDiscount()

  const { run: add, isRunning } = useSingleRun(async () => {
    setErrorText(undefined)
    const result = await addDiscount(code)
    if (result.status === PromiseStatus.FAIL) {
      setErrorText(result.error)
      return
    }
    dismissKeyboard()
    // A customer who went back while waiting must not be taken back a second page.
    if (navigation.isFocused()) {
      navigation.goBack()
    }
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
