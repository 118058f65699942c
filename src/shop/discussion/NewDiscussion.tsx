import { useIsFocused } from '@react-navigation/native'
import { useDropDraftOnBack } from '@/components/forms/drafts'
import { Modal, type ModalControl, useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { handleResponse } from '@/core/results'
import { getTopicSubject, useCreateDiscussion } from './discussions'
import { NewDiscussionForm, type NewDiscussionFormProps } from './NewDiscussionForm'
import { useSigningIn } from './useSigningIn'

/** Opens the dialog for a new thread about a product or an article; `dialog` goes to `NewDiscussion`. */
export const useNewDiscussion = (subjectId: string) => {
  const { open, isVisible, close } = useModal()
  const createDiscussion = useCreateDiscussion(subjectId)
  const onBlueBoxPress = useSigningIn()
  useDropDraftOnBack(getTopicSubject(subjectId))

  const onSubmit: NewDiscussionFormProps['onSubmit'] = async (values) =>
    handleResponse(await createDiscussion(values), close, Popup.show)

  return { open, dialog: { subjectId, isVisible, close, onSubmit, onBlueBoxPress } }
}

type NewDiscussionProps = Pick<ModalControl, 'isVisible' | 'close'> & Omit<NewDiscussionFormProps, 'contentLabel'>

/** The dialog for a new thread. Its text stays until it is sent, also while the dialog is closed. */
export const NewDiscussion = ({ isVisible, close, ...form }: NewDiscussionProps) => {
  // Hidden while another page is open, because it would cover the sign-in.
  const isPageShown = useIsFocused()

  return (
    <Modal isVisible={isVisible && isPageShown} close={close} title="Přidat nové téma">
      <NewDiscussionForm {...form} contentLabel="Text" />
    </Modal>
  )
}
