import { zodResolver } from '@hookform/resolvers/zod'
import { useNavigation } from '@react-navigation/native'
import { useController, useForm } from 'react-hook-form'
import { Button, getVariant } from '@/components/buttons/Button'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import { FormTextArea, FormTextInput, useFormFields } from '@/components/inputs/formFields'
import { styles } from '@/components/inputs/forms'
import { BlueBox } from '@/components/notices/boxes'
import { Modal, type ModalControl } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { SignInNavigationParams } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useCreateDiscussion } from './discussions'
import { CreateDiscussionSchema, InitialCreateDiscussionValues } from './newDiscussionForm'

type NewDiscussionProps = Pick<ModalControl, 'isVisible' | 'close'> & {
  subjectId: string
  isInPlimMag?: boolean
  /** Where a guest goes on after signing in. */
  afterSignIn?: SignInNavigationParams
}

/** Opens a thread. What was written waits until it is sent, also while the dialog is closed. */
export const NewDiscussion = ({
  isVisible,
  close,
  subjectId,
  isInPlimMag = false,
  afterSignIn,
}: NewDiscussionProps) => {
  const navigation = useNavigation()
  const isLoggedIn = useIsLoggedIn()
  const createDiscussion = useCreateDiscussion(subjectId)
  const form = useForm({
    defaultValues: InitialCreateDiscussionValues,
    resolver: zodResolver(CreateDiscussionSchema),
  })
  const fields = useFormFields(form)
  const answerRequested = useController({ control: form.control, name: 'answerRequested' }).field

  const { run: submit, isRunning } = useSingleRun(
    form.handleSubmit(async (values) => {
      const result = await createDiscussion({ ...values, stockItemId: subjectId })
      if (result.status === PromiseStatus.FAIL) {
        Popup.show(result.error)
        return
      }
      close()
      form.reset()
    }),
  )

  const signIn = () => {
    navigation.navigate('RootSignIn', afterSignIn)
    close()
  }

  return (
    <Modal isVisible={isVisible} close={close} title="Přidat nové téma">
      <FormTextInput fields={fields} name="title" label="Název" maxLength={100} isErrorLate />
      <FormTextArea fields={fields} name="content" label="Text" isErrorLate />
      {!isInPlimMag && (
        <CheckBoxWithText
          label="Žádám odpověď od firmy Ryxshop"
          checked={answerRequested.value}
          toggle={(flip) => answerRequested.onChange(flip(answerRequested.value))}
        />
      )}
      {isLoggedIn ? (
        <Button
          status={isInPlimMag ? 'PLIMMAG' : 'PRIMARY'}
          variant={getVariant(isRunning, false)}
          onPress={submit}
          style={styles.button}
        >
          Vložit
        </Button>
      ) : (
        <BlueBox text="Do diskuze se můžete zapojit po" additionalUnderlinedText="přihlášení." onPress={signIn} />
      )}
    </Modal>
  )
}
