import { recordCall } from '../testPhone/testPhone.web'
import type { Clipboard } from './clipboard.types'

let copied = ''

export const clipboard: Clipboard = {
  setString: async (text) => {
    copied = text
    recordCall('clipboard.setString', text)
    // Browsers refuse this without https or a press just before. The application then still has its own copy.
    await navigator.clipboard?.writeText(text).catch(() => {})
  },
  getString: async () => copied,
}
