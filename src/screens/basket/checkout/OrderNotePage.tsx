import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { useFormFocus } from '@/components/forms/forms'
import { TextInput } from '@/components/inputs/TextInput'
import { Template } from '@/components/page/Template'
import { useLeaving } from '@/components/page/useLeaving'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { useSetOrderNote } from '@/state/order/orderNoteHooks'
import { gap } from '@/theme/tokens'

export const OrderNotePage = ({ route }: ScreenProps<'RootOrderNote'>) => {
  const [customerCode, setCustomerCode] = useState(route.params?.customerCode ?? '')
  const [note, setNote] = useState(route.params?.note ?? '')
  const { checkIsFocused, onFocusChange } = useFormFocus<'customerCode' | 'note'>()
  const setOrderNote = useSetOrderNote()
  const leave = useLeaving()

  const save = () => {
    setOrderNote(customerCode, note)
    leave()
  }

  return (
    <Template padding fullscreen scrollable={false}>
      <ScrollView style={styles.fields} keyboardShouldPersistTaps="handled">
        <TextInput
          label="Označení objednávky"
          text={customerCode}
          onChangeText={setCustomerCode}
          focused={checkIsFocused('customerCode')}
          onFocused={onFocusChange('customerCode')}
          autoFocus={false}
        />
        <Typography caption marginTop={gap.gap8} marginBottom={gap.gap20}>
          Pro snadnější identifikaci vaší objednávky, bude uvedeno na daňovém dokladu a v přehledech.
        </Typography>
        <TextInput
          label="Poznámka"
          text={note}
          onChangeText={setNote}
          focused={checkIsFocused('note')}
          onFocused={onFocusChange('note')}
          autoFocus={false}
        />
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
