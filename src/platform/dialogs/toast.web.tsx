import { createPortal } from 'react-dom'
import { recordCall } from '../testPhone/testPhone.web'
import { ToastBubble } from './ToastBubble'
import type { Toast } from './toast.types'
import { dropToasts, enqueueToast, useShownToast } from './toastQueue'

export const toast: Toast = {
  show: (text, duration) => {
    recordCall('toast.show', { text, duration })
    enqueueToast(text, duration)
  },
  drop: dropToasts,
}

export const ToastHost = () => {
  const shown = useShownToast()
  return createPortal(
    <div style={LAYER_STYLE}>{shown && <ToastBubble key={shown.id} text={shown.text} />}</div>,
    document.body,
  )
}

// Above dialogs and the in-app browser.
const LAYER_STYLE = {
  position: 'fixed',
  inset: 'env(safe-area-inset-top) 0 0',
  zIndex: 10001,
  pointerEvents: 'none',
} as const
