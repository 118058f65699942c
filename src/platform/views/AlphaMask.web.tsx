import { View, type ViewStyle } from 'react-native'
import type { AlphaMaskProps } from './AlphaMask.types'

export const AlphaMask = ({ stops, style, children }: AlphaMaskProps) => {
  const colors = stops.map(({ at, opacity }) => `rgba(255,255,255,${opacity}) ${at * 100}%`)
  // A style of browsers only, which the phone's types do not know.
  const mask = { maskImage: `linear-gradient(to right, ${colors.join(', ')})` } as ViewStyle

  return <View style={[style, mask]}>{children}</View>
}
