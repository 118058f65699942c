import { Popup } from '@/core/Popup'
import { clipboard } from '@/platform/links/clipboard'

export const copyText = async (text: string, confirmation = 'Text zkopírován') => {
  await clipboard.setString(text)
  Popup.show(confirmation)
}
