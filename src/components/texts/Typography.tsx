import type { ReactNode } from 'react'
import { Animated, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native'
import { HeadingText } from '@/platform/views/reader'
import type { ColorTable } from '@/theme/colorTokens'
import { colors, fonts, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getMargins, getPaddings, type MarginProps, type PaddingProps } from '../layout/spacing'

// In each of these tables the later of several given flags wins.
const SIZES = {
  h1: sizes.h1,
  h2: sizes.h2,
  h3: sizes.h3,
  h4: sizes.h4,
  title: sizes.title,
  subtitle: sizes.subtitle,
  caption: sizes.caption,
  header: sizes.header,
  small: sizes.extra.small,
}

const FACES = {
  regular: fonts.Regular,
  bold: fonts.Bold,
  semibold: fonts.SemiBold,
  medium: fonts.Medium,
  light: fonts.Light,
}

const COLORS = {
  primary: () => colors.red,
  secondary: () => colors.white,
  tertiary: () => colors.blue,
  black: (table: ColorTable) => table['text-primary'],
  white: () => colors.white,
  gray: () => colors.gray,
  blue: () => colors.blue,
  navy: () => colors.navy,
  link: (table: ColorTable) => table['text-link'],
  green: () => colors.green,
  orange: () => colors.orange,
  red: (table: ColorTable) => table['text-tertiary'],
  error: (table: ColorTable) => table['text-tertiary'],
  warning: () => colors.orange,
  success: (table: ColorTable) => table['text-quaternary'],
  info: () => colors.blue,
}

type Flag =
  keyof typeof SIZES | keyof typeof FACES | keyof typeof COLORS | 'center' | 'right' | 'upperCase' | 'capitalize'

export type TypographyProps = TextProps &
  MarginProps &
  PaddingProps & { [flag in Flag]?: boolean } & {
    size?: number
    /** Line height. */
    height?: number
    /** Letter spacing. */
    spacing?: number
    transform?: TextStyle['textTransform']
    color?: TextStyle['color']
    /** Draws an element whose style values can be animated. */
    animated?: boolean
  }

const takeLast = <F extends string, T>(table: Record<F, T>, flags: { [flag in NoInfer<F>]?: boolean }) => {
  const given = (Object.keys(table) as F[]).findLast((flag) => flags[flag])
  return given && table[given]
}

const OWN_PROPS = new Set([
  ...Object.keys({ ...SIZES, ...FACES, ...COLORS }),
  ...['center', 'right', 'upperCase', 'capitalize', 'size', 'height', 'spacing', 'transform', 'color', 'animated'],
  ...['margin', 'padding'].flatMap((kind) =>
    ['', 'Top', 'Right', 'Bottom', 'Left', 'Vertical', 'Horizontal'].map((side) => kind + side),
  ),
])

const withoutOwnProps = (props: TypographyProps): TextProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => !OWN_PROPS.has(name)))

const getTextStyle = (props: TypographyProps, table: ColorTable): TextStyle => {
  const transform = (props.capitalize && 'capitalize') || (props.upperCase && 'uppercase') || props.transform
  const align = (props.right && 'right') || (props.center && 'center')
  return {
    fontSize: props.size ?? takeLast(SIZES, props) ?? sizes.font,
    fontFamily: takeLast(FACES, props) ?? fonts.Regular,
    color: takeLast(COLORS, props)?.(table) ?? props.color ?? table['text-primary'],
    ...getMargins({ ...props, defaultValue: sizes.base }),
    ...getPaddings({ ...props, defaultValue: sizes.base }),
    ...(transform && { textTransform: transform }),
    ...(props.height !== undefined && { lineHeight: props.height }),
    ...(props.spacing !== undefined && { letterSpacing: props.spacing }),
    ...(align && { textAlign: align }),
  }
}

/** The weight is carried by the face: a weight on top would make the phone draw a false bold. */
const withoutWeight = (style: TypographyProps['style']): TextStyle => {
  const { fontWeight, ...rest } = StyleSheet.flatten(style) ?? {}
  return rest
}

/** The first level is the page's own title, in its header. */
const HEADING = { 'aria-level': 2 }

/** Invisible, it keeps a line from ending after "e-". */
const WORD_JOINER = '\u2060'
const joinEmail = (text: ReactNode) =>
  typeof text === 'string' ? text.replaceAll('e-mail', `e-${WORD_JOINER}mail`) : text

export const Typography = (props: TypographyProps) => {
  const themeColors = useColors()
  const Element = props.role === 'heading' ? HeadingText : props.animated ? Animated.Text : Text
  return (
    // The pages are designed for one size of text: the system's own setting does not enlarge it.
    <Element
      maxFontSizeMultiplier={1}
      {...(props.role === 'heading' && HEADING)}
      {...withoutOwnProps(props)}
      style={[getTextStyle(props, themeColors), withoutWeight(props.style)]}
    >
      {joinEmail(props.children)}
    </Element>
  )
}
