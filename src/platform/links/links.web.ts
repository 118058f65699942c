import { playCall, recordCall } from '../testPhone/testPhone.web'
import { isOpenableUrl, isWebUrl } from './isOpenableUrl'
import type { Links } from './links.types'

// A browser has no maps or store application: such addresses are only recorded.
const openTab = (url: string) => {
  if (isWebUrl(url)) window.open(url, '_blank', 'noopener')
}

export const links: Links = {
  canOpenURL: async (url) => isOpenableUrl(url),
  openURL: async (url) => {
    if (!isOpenableUrl(url)) throw new Error('This kind of address is not opened')
    await playCall('links.openURL', url, () => openTab(url) ?? null)
  },
  openSettings: async () => recordCall('links.openSettings'),
  openStorePage: async () => recordCall('links.openStorePage'),
}
