import { useEffect, useRef } from 'react'
import { Modal, type ModalProps, Platform } from 'react-native'

/** The dialog that every other one stands in. `onDismiss` runs once each time it has been hidden. */
export const SystemModal = ({ visible = true, onDismiss, ...props }: ModalProps) => {
  const wasVisible = useRef(visible)
  useEffect(() => {
    // Only iPhones report this themselves.
    if (Platform.OS !== 'ios' && wasVisible.current && !visible) onDismiss?.()
    wasVisible.current = visible
  }, [visible, onDismiss])

  // While a browser's dialog fades, it holds the focus, and at the end gives it back to what was pressed: a customer who
  // types elsewhere by then would lose letters.
  if (Platform.OS === 'web' && !visible) return null
  return <Modal {...props} visible={visible} onDismiss={onDismiss} />
}
