import { ToastAndroid } from 'react-native'
import type { Toast } from './toast.types'
import { enqueueToast } from './toastQueue'

export const toast: Toast = {
  show: (text, duration) => {
    // The system has a line of its own, but would show equal texts over and over.
    if (enqueueToast(text, duration)) ToastAndroid.show(text, ToastAndroid[duration])
  },
}

/** Android draws toasts by itself, above everything. */
export const ToastHost = () => null
