import { Button, type ButtonVariant } from '@/components/buttons/Button'
import { IconBin } from '@/components/icons/icons'
import { Spacer } from '@/components/layout/Spacer'
import { Modal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { HeaderIcon } from './HeaderIcon'

type ConfirmActionProps = {
  dialog: { isVisible: boolean; open: () => void; close: () => void }
  title: string
  question: string
  confirmText: string
  variant: ButtonVariant
  onConfirm: () => void
  isIconShown?: boolean
  testID?: string
  confirmTestID?: string
}

/** A header icon for something that cannot be taken back: a dialog asks first. */
export const ConfirmAction = ({
  dialog,
  title,
  question,
  confirmText,
  variant,
  onConfirm,
  isIconShown = true,
  testID,
  confirmTestID,
}: ConfirmActionProps) => (
  <>
    {isIconShown && <HeaderIcon icon={IconBin} label={title} onPress={dialog.open} testID={testID} />}
    <Modal isVisible={dialog.isVisible} close={dialog.close} title={title}>
      <Typography header>{question}</Typography>
      <Spacer />
      <Button variant={variant} enabledSuccessPressed={false} onPress={onConfirm} testID={confirmTestID}>
        {confirmText}
      </Button>
    </Modal>
  </>
)
