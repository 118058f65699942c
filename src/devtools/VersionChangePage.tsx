import { useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { Button, ButtonStatus } from '@/components/buttons/Button'
import { Spacer } from '@/components/layout/Spacer'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { SYSTEM } from '@/core/system'
import { useOptionalVersion, useSetOptionalVersion } from '@/state/session/environmentHooks'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** A header takes no other characters: every call would fail, also after a restart. */
const FITS_HEADER = /^[\x20-\x7e]*$/

/** Lets the application present itself to the shop as another version, the empty one included. */
export const VersionChangePage = () => {
  const textColor = useColors()['form-input-text']
  const optionalVersion = useOptionalVersion()
  const setOptionalVersion = useSetOptionalVersion()
  const [text, setText] = useState('')

  const save = () => {
    if (FITS_HEADER.test(text)) {
      setOptionalVersion(text)
    } else {
      Popup.show('Verze smí obsahovat jen písmena bez diakritiky, číslice a běžná znaménka.')
    }
  }

  return (
    <Template fullscreen scrollable padding={{ top: 32, horizontal: 16, bottom: 16 }}>
      <Typography marginBottom={gap.gap16}>{`Volitelná verze: "${optionalVersion}"`}</Typography>
      <TextInput
        value={text}
        onChangeText={setText}
        onSubmitEditing={save}
        placeholder="Volitelná verze"
        placeholderTextColor={colors.gray}
        aria-label="Volitelná verze"
        keyboardType={SYSTEM.isIos ? 'numbers-and-punctuation' : 'numeric'}
        returnKeyType="done"
        autoCorrect={false}
        autoCapitalize="none"
        style={[styles.input, { color: textColor }]}
      />
      <View style={styles.growing} />
      <Button status={ButtonStatus.SECONDARY} onPress={() => setOptionalVersion(null)}>
        Reset
      </Button>
      <Spacer height={gap.gap8} />
      <Button onPress={save}>Uložit</Button>
    </Template>
  )
}

const styles = StyleSheet.create({
  input: {
    borderWidth: 1,
    borderColor: colors.gray,
    borderRadius: 5,
    paddingVertical: gap.gap8,
    paddingHorizontal: gap.gap16,
  },
  growing: { flexGrow: 1, minHeight: gap.gap16 },
})
