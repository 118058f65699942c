import { FullWindowOverlay } from 'react-native-screens'
import { ToastBubble } from './ToastBubble'
import type { Toast } from './toast.types'
import { enqueueToast } from './toastQueue'

export const toast: Toast = { show: enqueueToast }

/** iOS has no toast of its own. The overlay keeps ours above dialogs, from which many failures are reported. */
export const ToastHost = () => (
  <FullWindowOverlay>
    <ToastBubble />
  </FullWindowOverlay>
)
