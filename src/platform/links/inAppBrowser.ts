import * as WebBrowser from 'expo-web-browser'
import { playedSystem } from '../system/playedSystem'
import type { InAppBrowser } from './inAppBrowser.types'
import { isWebUrl } from './isOpenableUrl'

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => {
    if (playedSystem === 'ios') return true
    const { browserPackages } = await WebBrowser.getCustomTabsSupportingBrowsersAsync()
    return browserPackages.length > 0
  },
  open: async (url, { barColor, controlsColor }) => {
    if (!isWebUrl(url)) throw new Error('The in-app browser opens web pages only')
    await WebBrowser.openBrowserAsync(url, {
      toolbarColor: barColor,
      secondaryToolbarColor: 'black',
      controlsColor,
      dismissButtonStyle: 'cancel',
      presentationStyle: WebBrowser.WebBrowserPresentationStyle.FULL_SCREEN,
      readerMode: false,
      showTitle: true,
      // Collapsing hides the address bar on Android; on iOS the toolbar stays.
      enableBarCollapsing: playedSystem === 'android',
      enableDefaultShareMenuItem: true,
    })
  },
}
