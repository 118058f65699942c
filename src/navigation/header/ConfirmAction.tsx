import type { ComponentType } from 'react'
import { Button, type ButtonVariant } from '@/components/Button'
import { IconBin, type IconProps } from '@/components/icons/icons'
import { Modal } from '@/components/Modal'
import { Spacer } from '@/components/Spacer'
import { Typography } from '@/components/Typography'
import { HeaderIcon } from '@/shop/header/HeaderIcon'

type ConfirmActionProps = {
  dialog: { isVisible: boolean; open: () => void; close: () => void }
  title: string
  question: string
  confirmText: string
  variant: ButtonVariant
  onConfirm: () => void
  isIconShown?: boolean
  icon?: ComponentType<IconProps>
  testID?: string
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
  icon = IconBin,
  testID,
}: ConfirmActionProps) => (
  <>
    {isIconShown && <HeaderIcon icon={icon} label={title} onPress={dialog.open} testID={testID} />}
    <Modal isVisible={dialog.isVisible} close={dialog.close} title={title}>
      <Typography header>{question}</Typography>
      <Spacer />
      <Button
        variant={variant}
        enabledSuccessPressed={false}
        onPress={onConfirm}
        testID={testID && `${testID.replace('Icon', 'Button')}Confirm`}
      >
        {confirmText}
      </Button>
    </Modal>
  </>
)
