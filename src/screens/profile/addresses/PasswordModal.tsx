import { useState } from 'react'
import { Button } from '@/components/buttons/Button'
import { TextInput } from '@/components/inputs/TextInput'
import { Spacer } from '@/components/layout/Spacer'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'

/** The password is kept here alone, and only until the data have been sent. */
export const usePasswordModal = () => {
  const { isVisible, open, close } = useModal()
  const [isFocused, setIsFocused] = useState(false)
  const [tempPasswordText, onChangePasswordText] = useState('')
  const [passwordText, setPasswordText] = useState('')

  return {
    isModalVisible: isVisible,
    openModal: open,
    closeModal: close,
    isFocused,
    onFocused: () => setIsFocused(true),
    onBlur: () => setIsFocused(false),
    tempPasswordText,
    onChangePasswordText,
    /** The password that the customer has confirmed. */
    passwordText,
    handleSaveAndClose: () => {
      setPasswordText(tempPasswordText)
      close()
    },
    clearPasswordText: () => {
      setPasswordText('')
      onChangePasswordText('')
    },
  }
}

type PasswordModalProps = Omit<ReturnType<typeof usePasswordModal>, 'openModal' | 'passwordText' | 'clearPasswordText'>

export const PasswordModal = ({
  isModalVisible,
  closeModal,
  isFocused,
  onFocused,
  onBlur,
  tempPasswordText,
  onChangePasswordText,
  handleSaveAndClose,
}: PasswordModalProps) => (
  <Modal isVisible={isModalVisible} close={closeModal} title="Ověření změny e-mailu">
    <Typography marginBottom={gap.gap12}>Pro změnu e-mailu zadejte Vaše heslo:</Typography>
    <TextInput
      label="Heslo"
      variant="SECURE"
      returnKeyType="done"
      autoComplete="current-password"
      text={tempPasswordText}
      onChangeText={onChangePasswordText}
      focused={isFocused}
      onFocused={onFocused}
      onBlur={onBlur}
    />
    <Spacer mini />
    <Button onPress={handleSaveAndClose}>Uložit</Button>
  </Modal>
)
