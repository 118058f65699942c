import { playCall } from '../testPhone/testPhone.web'
import type { ShareContent, ShareSheet } from './shareSheet.types'

const shareInBrowser = async ({ title, message, url }: ShareContent) => {
  // Desktop browsers often have no share sheet, and closing it counts as a failure there.
  await navigator.share?.({ title, text: message, url }).catch(() => {})
  return undefined
}

export const shareSheet: ShareSheet = {
  share: async (content) => {
    await playCall('shareSheet.share', content, () => shareInBrowser(content))
  },
}
