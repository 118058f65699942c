import { playCall } from '../testPhone/testPhone.web'
import type { InAppBrowser, InAppBrowserLook } from './inAppBrowser.types'
import { isWebUrl } from './isOpenableUrl'

// A new window would be blocked whenever a request came before it, as with each card payment. So the page opens in a frame.
const showFrame = (url: string, { barColor, controlsColor }: InAppBrowserLook) =>
  new Promise<undefined>((resolve) => {
    const browser = document.createElement('div')
    browser.dataset.testid = 'inAppBrowser'
    browser.role = 'dialog'
    browser.style.cssText = 'position:fixed;inset:0;z-index:10000;display:flex;flex-direction:column;background:white'

    // The pages of the frame stay in the browser's history, and "back" would seem to do nothing for each of them. So closing
    // the frame returns to this step. Older browsers cannot.
    const stepBefore = window.navigation?.currentEntry?.key
    if (stepBefore) history.pushState(history.state, '')

    const close = document.createElement('button')
    close.textContent = 'Zavřít'
    close.style.cssText = 'border:0;padding:16px;text-align:left;font:600 16px sans-serif;cursor:pointer'
    close.style.backgroundColor = barColor
    close.style.color = controlsColor
    close.onclick = () => {
      document.removeEventListener('keyup', closeByEscape, true)
      browser.remove()
      if (stepBefore) void window.navigation.traverseTo(stepBefore)
      resolve(undefined)
    }
    // The browser's "back" arrives here as Escape, too. It must close this frame alone, not the page or the dialog under it.
    const closeByEscape = (event: KeyboardEvent) => {
      if (event.key === 'Escape') {
        event.stopImmediatePropagation()
        close.click()
      }
    }
    document.addEventListener('keyup', closeByEscape, true)

    const page = document.createElement('iframe')
    page.title = url
    page.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups')
    page.style.cssText = 'border:0;flex:1'
    page.src = url

    browser.append(close, page)
    document.body.append(browser)
  })

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => true,
  open: async (url, look) => {
    if (!isWebUrl(url)) throw new Error('The in-app browser opens web pages only')
    await playCall('inAppBrowser.open', url, () => showFrame(url, look))
  },
}
