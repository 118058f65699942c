import { getStringAsync, setStringAsync } from 'expo-clipboard'
import type { Clipboard } from './clipboard.types'

export const clipboard: Clipboard = {
  setString: async (text) => {
    await setStringAsync(text)
  },
  getString: () => getStringAsync(),
}
