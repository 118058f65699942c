import { useIsFocused } from '@react-navigation/native'
import { useDroppingOnLeave } from '@/components/forms/drafts'
import { Modal, type ModalControl, useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { handleResponse } from '@/core/results'
import { getTopicSubject, useCreateDiscussion } from './discussions'
import { NewDiscussionForm, type NewDiscussionFormProps } from './NewDiscussionForm'
import { useSigningIn } from './useSigningIn'

/** The dialog that opens a thread under a subject, for `NewDiscussion`. */
export const useNewDiscussion = (subjectId: string) => {
  const { open, isVisible, close } = useModal()
  const createDiscussion = useCreateDiscussion(subjectId)
  const onBlueBoxPress = useSigningIn()
  useDroppingOnLeave(getTopicSubject(subjectId))

  const onSubmit: NewDiscussionFormProps['onSubmit'] = async (values) =>
    handleResponse(await createDiscussion(values), close, Popup.show)

  return { open, dialog: { subjectId, isVisible, close, onSubmit, onBlueBoxPress } }
}

type NewDiscussionProps = Pick<ModalControl, 'isVisible' | 'close'> & Omit<NewDiscussionFormProps, 'contentLabel'>

/** What was written waits until it is sent, also while the dialog is closed. */
export const NewDiscussion = ({ isVisible, close, ...form }: NewDiscussionProps) => {
  // It would cover the sign-in, and is there again when that has been left.
  const isPageShown = useIsFocused()

  return (
    <Modal isVisible={isVisible && isPageShown} close={close} title="Přidat nové téma">
      <NewDiscussionForm {...form} contentLabel="Text" />
    </Modal>
  )
}
