import { View } from 'react-native'
import type { WebPageProps } from './WebPage.types'

/** Players need their own storage. A page of this very origin would share the customer's, so it gets none. */
const getSandbox = (uri: string) =>
  `allow-scripts allow-presentation${new URL(uri).origin === location.origin ? '' : ' allow-same-origin'}`

export const WebPage = ({ uri, title = uri, style }: WebPageProps) =>
  URL.canParse(uri) && uri.startsWith('https://') ? (
    <View style={style}>
      <iframe title={title} src={uri} sandbox={getSandbox(uri)} allowFullScreen style={FRAME_STYLE} />
    </View>
  ) : null

const FRAME_STYLE = { border: 0, width: '100%', height: '100%' }
