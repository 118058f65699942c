import { Image } from 'expo-image'
import { useState } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import type { PlainPictureProps, PlainPressableProps, PlainTextProps } from './plain.types'
import { forReader } from './reader'
import { useOwnTap } from './useOwnTap'

// The elements that products are drawn with, in long lists. A browser has lighter ones of its own, so these take only the
// properties that both know.

export { View as PlainView } from 'react-native'

export const PlainText = ({ isCentered, style, ...props }: PlainTextProps) => (
  <Text maxFontSizeMultiplier={1} {...props} style={isCentered ? [styles.centered, style] : style} />
)

export const PlainPressable = ({ style, onPress, ...props }: PlainPressableProps) => {
  const isOwnTap = useOwnTap()
  return (
    <Pressable
      {...forReader(props)}
      onPress={(event) => isOwnTap(event) && onPress()}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    />
  )
}

export const PlainPicture = ({ uri, fallback, fit = 'contain', style }: PlainPictureProps) => {
  const [failedUri, setFailedUri] = useState<string>()
  return (
    <Image
      source={uri && uri !== failedUri ? { uri } : fallback}
      // A recycled picture must not show its former one until the new one is there.
      recyclingKey={uri}
      contentFit={fit}
      onError={() => uri && setFailedUri(uri)}
      style={style}
    />
  )
}

/** On phones, a long list uses its own cells. */
export const PlainCell = undefined

/** How far beyond the screen a long list is drawn: the list's own default. */
export const DRAW_DISTANCE = 250

const styles = StyleSheet.create({ centered: { textAlign: 'center' }, pressed: { opacity: 0.4 } })
