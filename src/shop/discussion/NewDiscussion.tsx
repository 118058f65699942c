import { useIsFocused } from '@react-navigation/native'
import { Modal, type ModalControl } from '@/components/notices/Modal'
import { NewDiscussionForm, useNewDiscussionForm } from './NewDiscussionForm'

type NewDiscussionProps = Pick<ModalControl, 'isVisible' | 'close'> & { subjectId: string; isInPlimMag?: boolean }

/** The dialog that opens a thread. What was written waits until it is sent, also while the dialog is closed. */
export const NewDiscussion = ({ isVisible, close, subjectId, isInPlimMag }: NewDiscussionProps) => {
  const form = useNewDiscussionForm(subjectId, close)
  // It would cover the sign-in, and is there again when that has been left.
  const isPageShown = useIsFocused()

  return (
    <Modal isVisible={isVisible && isPageShown} close={close} title="Přidat nové téma">
      <NewDiscussionForm form={form} contentLabel="Text" isInPlimMag={isInPlimMag} />
    </Modal>
  )
}
