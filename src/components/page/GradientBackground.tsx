import { type PropsWithChildren, useId } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

export type GradientBackgroundProps = PropsWithChildren<{
  startingColor: string
  endingColor: string
  /** Where it begins and ends, as fractions of the box. */
  line?: { x1: number; y1: number; x2: number; y2: number }
  style?: StyleProp<ViewStyle>
}>

// The gradient ends beyond its line, so the edge reaches only part of the way to the ending colour.
const END = 1.2933
const START = 0.4699

const TO_THE_RIGHT = { x1: 0, y1: 1, x2: 1, y2: 1 }

/** A backdrop that is flat on the left and turns to the ending colour towards the right. */
export const GradientBackground = ({
  startingColor,
  endingColor,
  line = TO_THE_RIGHT,
  style,
  children,
}: GradientBackgroundProps) => {
  const { x1, y1 } = line
  const [x2, y2] = [x1 + (line.x2 - x1) * END, y1 + (line.y2 - y1) * END]
  const id = useId()
  return (
    <View style={style}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1={x1} y1={y1} x2={x2} y2={y2}>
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
