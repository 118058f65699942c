import { useForm } from 'react-hook-form'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { FormTextInput, useFormFields } from '@/components/forms/formFields'
import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'
import { gap } from '@/theme/tokens'

export const OrderNotePage = ({ route }: ScreenProps<'RootOrderNote'>) => {
  const { customerCode = '', note = '' } = route.params ?? {}
  const form = useForm({ defaultValues: { customerCode, note } })
  const fields = useFormFields(form)
  const setOrderNote = useSetOrderNote()
  const leave = useLeaving()

  const save = form.handleSubmit((typed) => {
    setOrderNote(typed.customerCode, typed.note)
    leave()
  })

  return (
    <Template padding fullscreen scrollable={false}>
      <ScrollView style={styles.fields} keyboardShouldPersistTaps="handled">
        <FormTextInput fields={fields} name="customerCode" label="Označení objednávky" autoFocus={false} />
        <Typography caption marginTop={gap.gap8} marginBottom={gap.gap20}>
          Pro snadnější identifikaci vaší objednávky, bude uvedeno na daňovém dokladu a v přehledech.
        </Typography>
        <FormTextInput fields={fields} name="note" label="Poznámka" autoFocus={false} />
        <Typography caption marginTop={gap.gap8}>
          Vepsáním poznámky předáváte objednávku k vyřízení obchodníkovi. Její zpracování se proto může oproti
          automatickému procesu zpozdit. Prosíme vás o trpělivost. Pokud chcete expedici maximálně urychlit, nechte pole
          pro poznámky prázdné.
        </Typography>
      </ScrollView>
      <View style={styles.bar}>
        <Button onPress={save}>Přidat</Button>
      </View>
    </Template>
  )
}

const styles = StyleSheet.create({ fields: { flex: 1 }, bar: { height: 42, marginVertical: gap.gap12 } })
