import { type PropsWithChildren, useId } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { colors } from '@/theme/tokens'

type MemoGradientProps = PropsWithChildren<{
  style?: StyleProp<ViewStyle>
  /** The gradient's direction, as fractions of the box. */
  x1?: number
  y1?: number
  x2?: number
  y2?: number
  firstOffset?: number | string
  secondOffset?: number | string
  endingColor?: string
}>

/** A backdrop that turns from the dark of the sales to another colour. */
export const MemoGradient = ({
  children,
  style,
  x1 = 0,
  y1 = 0,
  x2 = 1,
  y2 = 0,
  firstOffset = 0,
  secondOffset = 1,
  endingColor = colors.bfGradient2,
}: MemoGradientProps) => {
  const id = useId()

  return (
    <View style={style}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1={x1} y1={y1} x2={x2} y2={y2}>
            <Stop offset={firstOffset} stopColor={colors.bfGradiant1} />
            <Stop offset={secondOffset} stopColor={endingColor} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
      {children}
    </View>
  )
}
