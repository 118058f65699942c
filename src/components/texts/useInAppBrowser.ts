import { Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { inAppBrowser } from '@/platform/links/inAppBrowser'
import { isWebUrl } from '@/platform/links/isOpenableUrl'
import { links } from '@/platform/links/links'
import { useColors } from '@/theme/useColors'

/** The browser's window needs this long to give the screen back. */
const CLOSING_TIME = 800

/**
 * Opens web pages of the shopping flow, and hands other addresses, such as "tel:", to the system. It never fails towards the
 * caller: the customer is told here.
 */
export const useInAppBrowser = () => {
  const themeColors = useColors()
  const look = {
    barColor: themeColors['background-checkbox-radio'],
    controlsColor: themeColors['inAppBrowser-button-label'],
  }

  const open = async (url: string) => {
    if (isWebUrl(url) && (await inAppBrowser.isAvailable())) {
      await inAppBrowser.open(url, look)
      await sleep(CLOSING_TIME)
    } else {
      links.openURL(url).catch(showFailure)
    }
  }

  return { openLink: (url: string) => open(url).catch(showFailure) }
}

const showFailure = () => Popup.show('Stránku se nepodařilo otevřít.')
