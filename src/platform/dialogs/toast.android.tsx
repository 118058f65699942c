import { useEffect } from 'react'
import { ToastAndroid } from 'react-native'
import type { Toast } from './toast.types'
import { dropToasts, enqueueToast, useShownToast } from './toastQueue'

export const toast: Toast = { show: enqueueToast, drop: dropToasts }

/** Android draws toasts above everything by itself, but would not take back one that waits in its own line. */
export const ToastHost = () => {
  const shown = useShownToast()

  useEffect(() => {
    if (shown) {
      ToastAndroid.show(shown.text, ToastAndroid[shown.duration])
    }
  }, [shown])

  return null
}
