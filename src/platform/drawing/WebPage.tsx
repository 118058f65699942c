import { WebView } from 'react-native-webview'
import type { WebPageProps } from './WebPage.types'

export const WebPage = ({ uri, style }: WebPageProps) =>
  uri.startsWith('https://') ? (
    <WebView
      source={{ uri }}
      originWhitelist={['https://*']}
      allowFileAccess={false}
      allowsFullscreenVideo
      setSupportMultipleWindows={false}
      style={style}
    />
  ) : null
