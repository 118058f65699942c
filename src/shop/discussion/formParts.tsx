import { Button, getVariant } from '@/components/buttons/Button'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import { styles } from '@/components/inputs/forms'
import { BlueBox } from '@/components/notices/boxes'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useSigningIn } from '../signIn/formPage'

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
  children: string
  isSending: boolean
  onPress: () => void
  isInPlimMag?: boolean
  testID?: string
}

/** Sends what was written. A guest signs in first, and finds it as it was. */
export const SendButton = ({ children, isSending, onPress, isInPlimMag = false, testID }: SendButtonProps) => {
  const signIn = useSigningIn()

  return useIsLoggedIn() ? (
    <Button
      status={isInPlimMag ? 'PLIMMAG' : 'PRIMARY'}
      variant={getVariant(isSending, false)}
      onPress={onPress}
      style={styles.button}
      testID={testID}
    >
      {children}
    </Button>
  ) : (
    <BlueBox text="Do diskuze se můžete zapojit po" additionalUnderlinedText="přihlášení." onPress={signIn} />
  )
}
