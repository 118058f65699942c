import { recordCall } from '../testPhone/testPhone.web'
import type { Clipboard } from './clipboard.types'

let copied = ''

export const clipboard: Clipboard = {
  setString: async (text) => {
    copied = text
    recordCall('clipboard.setString', text)
    // Browsers refuse without https or a press just before; the own copy then serves the application.
    await navigator.clipboard?.writeText(text).catch(() => {})
  },
  getString: async () => copied,
}
