import { StyleSheet, View } from 'react-native'
import { Button, getVariant } from '@/components/buttons/Button'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import { BlueBox } from '@/components/notices/boxes'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'

type AnswerRequestProps = { value: boolean; onChange: (value: boolean) => void; testID?: string }

/** Asks the shop itself to answer. The magazine has no such choice. */
export const AnswerRequest = ({ value, onChange, testID }: AnswerRequestProps) => (
  <CheckBoxWithText
    label="Žádám odpověď od firmy Ryxshop"
    checked={value}
    toggle={(flip) => onChange(flip(value))}
    testID={testID}
  />
)

type SendButtonProps = {
  text: string
  isSending: boolean
  onPress: () => void
  /** Asks a guest to sign in. Without it the button is there for everybody. */
  onBlueBoxPress?: () => void
  isInPlimMag?: boolean
  testID?: string
}

/** Sends what was written, from the bottom of the page. A guest signs in first, and finds it as it was. */
export const SendButton = ({
  text,
  isSending,
  onPress,
  onBlueBoxPress,
  isInPlimMag = false,
  testID,
}: SendButtonProps) => (
  <View style={styles.bottom}>
    {useIsLoggedIn() || !onBlueBoxPress ? (
      <Button
        status={isInPlimMag ? 'PLIMMAG' : 'PRIMARY'}
        variant={getVariant(isSending, false)}
        onPress={onPress}
        testID={testID}
      >
        {text}
      </Button>
    ) : (
      <BlueBox
        text="Do diskuze se můžete zapojit po"
        additionalUnderlinedText="přihlášení."
        onPress={onBlueBoxPress}
        style={styles.box}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  bottom: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: gap.gap12 },
  box: { marginVertical: 0 },
})
