import { WebView } from 'react-native-webview'
import { BUILD_SETTINGS } from '../system/settings'
import type { WebPageProps } from './WebPage.types'

/** Frames inside the page begin as "about:" pages. */
const isPageAddress = ({ url }: { url: string }) => /^(https:\/\/|about:)/i.test(url)

/** Video players refuse a frame that comes from nowhere, and a web view names no site by itself. */
const HEADERS = { Referer: `${BUILD_SETTINGS.hosts.PRODUCTION}/` }

export const WebPage = ({ uri, style }: WebPageProps) =>
  uri.startsWith('https://') ? (
    <WebView
      source={{ uri, headers: HEADERS }}
      // Addresses that are not in this list are handed to the system, so a page could open the telephone or the mail by
      // itself.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={isPageAddress}
      allowFileAccess={false}
      allowsFullscreenVideo
      setSupportMultipleWindows={false}
      style={style}
    />
  ) : null
