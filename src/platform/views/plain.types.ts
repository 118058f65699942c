import type { ReactNode } from 'react'
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'

export type PlainViewProps = {
  style?: StyleProp<ViewStyle>
  /** A drawing, which `aria-label` says in words. */
  role?: 'img'
  'aria-label'?: string
  'aria-hidden'?: boolean
  children?: ReactNode
}

export type PlainTextProps = {
  style?: StyleProp<TextStyle>
  numberOfLines?: number
  isCentered?: boolean
  /** On phones a line that is too long is written smaller. */
  adjustsFontSizeToFit?: boolean
  testID?: string
  'aria-label'?: string
  children?: ReactNode
}

export type PlainPressableProps = Omit<PlainViewProps, 'role'> & {
  role: 'link' | 'button'
  onPress: () => void
  testID?: string
  'aria-label'?: string
  'aria-pressed'?: boolean
  'aria-busy'?: boolean
}

export type PlainPictureProps = {
  uri?: string | null
  /** An asset that is shown without an address, and when the picture cannot be loaded. */
  fallback: number
  /** Whether a picture of another shape leaves room or loses its edges. */
  fit?: 'contain' | 'cover'
  style?: StyleProp<ImageStyle>
}
