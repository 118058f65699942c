import Svg, { G, Path } from 'react-native-svg'
import { colors } from '@/theme/tokens'
import type { IconProps } from './icons'

const LETTERS = 'M4 28V4h8a7 7 0 0 1 0 14H4m8 0l8 10M26 4l8 12 8-12M34 16v12M48 4l18 24'
const SPARK = 'M66 4l-6.8 9M54.8 19L48 28'
const SMALL_LETTERS =
  'M85 17c-1-1.8-7-2.2-7 1.2 0 3.6 7 1.8 7 5.6 0 4-6.5 3.6-7.5 1.200M91 9v19M91 20.500c0-6 8-6 8 0V28M105 21.500a4.8 5.5 0 1 0 9.6 0a4.8 5.5 0 1 0-9.6 0M120.5 16v17M120.5 21.500a4.8 5.5 0 1 0 9.6 0a4.8 5.5 0 1 0-9.6 0'
const RATIO = 36 / 134

/** The shop's name; `size` is its width. */
export const Logo = ({ size = 90, color = colors.black }: IconProps) => (
  <Svg width={size} height={size * RATIO} viewBox="0 0 134 36" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <G stroke={color}>
      <Path d={LETTERS} strokeWidth={5} />
      <Path d={SMALL_LETTERS} strokeWidth={2.6} />
    </G>
    <Path d={SPARK} stroke={colors.orange} strokeWidth={5} />
  </Svg>
)

/** For dark grounds, whatever colour the place around it asks for. */
export const IconWhiteRyxLogo = ({ size }: IconProps) => <Logo size={size} color={colors.white} />

/** The magazine's name; `size` is its width. */
export const IconPlimLogo = ({ size = 90, color = colors.white }: IconProps) => (
  <Svg width={size} height={size * 0.4} viewBox="0 0 90 36" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Path
      d="M6 12v20M6 18a7 7 0 1 1 14 0a7 7 0 1 1-14 0M30 4v21M40 12v13M50 25V12M50 18c0-8 12-8 12 0v7M62 18c0-8 12-8 12 0v7"
      stroke={color}
      strokeWidth={5}
    />
    <Path d="M40 4v0.100M82 25v0.1" stroke={colors.orange} strokeWidth={6} />
  </Svg>
)
