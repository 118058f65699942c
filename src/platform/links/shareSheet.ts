import { Share } from 'react-native'
import type { ShareSheet } from './shareSheet.types'

export const shareSheet: ShareSheet = {
  share: async ({ title, message = '', url }) => {
    await Share.share(url === undefined ? { title, message } : { title, message, url })
  },
}
