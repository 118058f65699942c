import { ToastAndroid } from 'react-native'
import type { Toast } from './toast.types'

export const toast: Toast = { show: (text, duration) => ToastAndroid.show(text, ToastAndroid[duration]) }

/** Android draws toasts by itself, above everything and one after the other. */
export const ToastHost = () => null
