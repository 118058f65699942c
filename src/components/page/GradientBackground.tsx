import { type PropsWithChildren, useId } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

export type GradientBackgroundProps = PropsWithChildren<{
  startingColor: string
  endingColor: string
  style?: StyleProp<ViewStyle>
}>

// The gradient ends beyond the right edge, so the edge reaches only part of the way to the ending colour.
const END = 1.2933
const START = 0.4699

/** A backdrop that is flat on the left and turns to the ending colour towards the right. */
export const GradientBackground = ({ startingColor, endingColor, style, children }: GradientBackgroundProps) => {
  const id = useId()
  return (
    <View style={style}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1="0" y1="1" x2={END} y2="1">
            <Stop offset={START / END} stopColor={startingColor} />
            <Stop offset={1} stopColor={endingColor} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
      {children}
    </View>
  )
}
