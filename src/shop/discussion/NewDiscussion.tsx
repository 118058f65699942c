import { useIsFocused } from '@react-navigation/native'
import { Modal, type ModalControl, useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { handleResponse } from '@/core/results'
import { useSigningIn } from '../signIn/formPage'
import { useCreateDiscussion } from './discussions'
import { NewDiscussionForm, type NewDiscussionFormOptions, useNewDiscussionForm } from './NewDiscussionForm'

/** The dialog that opens a thread under a subject, for `NewDiscussion`. */
export const useNewDiscussion = (subjectId: string) => {
  const { open, isVisible, close } = useModal()
  const createDiscussion = useCreateDiscussion(subjectId)
  const onBlueBoxPress = useSigningIn()

  const onSubmit: NewDiscussionFormOptions['onSubmit'] = async (values, reset) => {
    const finish = () => {
      close()
      reset()
    }
    handleResponse(await createDiscussion(values), finish, Popup.show)
  }

  return { open, dialog: { isVisible, close, onSubmit, onBlueBoxPress } }
}

type NewDiscussionProps = Pick<ModalControl, 'isVisible' | 'close'> & NewDiscussionFormOptions

/** What was written waits until it is sent, also while the dialog is closed. */
export const NewDiscussion = ({ isVisible, close, ...options }: NewDiscussionProps) => {
  const form = useNewDiscussionForm(options)
  // It would cover the sign-in, and is there again when that has been left.
  const isPageShown = useIsFocused()

  return (
    <Modal isVisible={isVisible && isPageShown} close={close} title="Přidat nové téma">
      <NewDiscussionForm {...form} contentLabel="Text" />
    </Modal>
  )
}
