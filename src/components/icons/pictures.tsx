import type { ReactNode } from 'react'
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg'
import { colors } from '@/theme/tokens'
import { useTheme } from '@/theme/useColors'
import type { IconProps } from './icons'

type Shades = { ground: string; surface: string; line: string; accent: string }

const LIGHT: Shades = {
  ground: colors.navyLighten7,
  surface: colors.white,
  line: colors.navyLighten2,
  accent: colors.orange,
}
const DARK: Shades = {
  ground: colors.navyDarken2,
  surface: colors.grayDarken2,
  line: colors.navyLighten4,
  accent: colors.orangeLighten2,
}

const Scene = ({ size = 200, shades, children }: IconProps & { shades: Shades; children: ReactNode }) => (
  <Svg width={size} height={size * 0.8} viewBox="0 0 200 160" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Circle cx={100} cy={78} r={70} fill={shades.ground} />
    <Ellipse cx={100} cy={146} rx={62} ry={5} fill={shades.ground} />
    <Path d="M30 40h10M35 35v10M164 96h10M169 91v10" stroke={shades.accent} strokeWidth={3} />
    <G stroke={shades.line} strokeWidth={4}>
      {children}
    </G>
  </Svg>
)

/** Makes a picture in the shades of the theme. */
export const createPicture =
  (draw: (shades: Shades) => ReactNode) =>
  ({ size }: IconProps) => {
    const shades = useTheme() === 'DARK' ? DARK : LIGHT
    return (
      <Scene size={size} shades={shades}>
        {draw(shades)}
      </Scene>
    )
  }

const EmptyState = ({ size, shades }: IconProps & { shades: Shades }) => (
  <Scene size={size} shades={shades}>
    <Path d="M52 78l48-20 48 20v46l-48 20-48-20z" fill={shades.surface} />
    <Path d="M52 78l48 20 48-20M100 98v46" />
    <Path d="M52 78L36 60l48-18 16 16M148 78l16-18-48-18-16 16" fill={shades.surface} />
    <Path d="M100 40V26M84 36l-6-8M116 36l6-8" stroke={shades.accent} />
  </Scene>
)

const EmptyBasket = ({ size, shades }: IconProps & { shades: Shades }) => (
  <Scene size={size} shades={shades}>
    <Path d="M44 40h14l16 66h66l14-48H63" fill={shades.surface} />
    <Path d="M84 72l4 20M106 72v20M128 72l-4 20" stroke={shades.accent} />
    <Circle cx={84} cy={126} r={9} fill={shades.surface} />
    <Circle cx={130} cy={126} r={9} fill={shades.surface} />
  </Scene>
)

const EmptyCategory = ({ size, shades }: IconProps & { shades: Shades }) => (
  <Scene size={size} shades={shades}>
    <Rect x={56} y={34} width={38} height={38} rx={6} fill={shades.surface} />
    <Rect x={106} y={34} width={38} height={38} rx={6} fill={shades.surface} />
    <Rect x={56} y={84} width={38} height={38} rx={6} fill={shades.surface} />
    <Circle cx={124} cy={101} r={17} fill={shades.surface} stroke={shades.accent} />
    <Path d="M137 114l14 14" stroke={shades.accent} />
  </Scene>
)

const EmptyComparison = ({ size, shades }: IconProps & { shades: Shades }) => (
  <Scene size={size} shades={shades}>
    <Path d="M100 36v92M78 128h44M66 52h68" />
    <Path d="M66 52L50 92h32zM134 52l-16 40h32z" fill={shades.surface} />
    <Path d="M50 92a16 14 0 0 0 32 0zM118 92a16 14 0 0 0 32 0z" fill={shades.surface} stroke={shades.accent} />
  </Scene>
)

export const EmptyStateLight = ({ size }: IconProps) => <EmptyState size={size} shades={LIGHT} />
export const EmptyStateDark = ({ size }: IconProps) => <EmptyState size={size} shades={DARK} />
export const EmptyBasketLight = ({ size }: IconProps) => <EmptyBasket size={size} shades={LIGHT} />
export const EmptyBasketDark = ({ size }: IconProps) => <EmptyBasket size={size} shades={DARK} />
export const IconEmptyCompareProducts = ({ size }: IconProps) => <EmptyComparison size={size} shades={LIGHT} />
export const IconEmptyCompareProductsDM = ({ size }: IconProps) => <EmptyComparison size={size} shades={DARK} />
export const IconCategory2 = ({ size }: IconProps) => <EmptyCategory size={size} shades={LIGHT} />
export const IconCategory2DM = ({ size }: IconProps) => <EmptyCategory size={size} shades={DARK} />

/** A customer without a picture. */
export const IconEmptyUserImg = ({ size = 64, color = colors.white }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 64 64">
    <Circle cx={32} cy={32} r={30} fill={color} fillOpacity={0.25} />
    <Circle cx={32} cy={24} r={11} fill={color} />
    <Path d="M12 53c2-13 10-17 20-17s18 4 20 17a30 30 0 0 1-40 0z" fill={color} />
  </Svg>
)

/** A phone that receives a newer version of the application. */
export const IconUpdateAppVersion = ({ size }: IconProps) => (
  <Scene size={size} shades={LIGHT}>
    <Rect x={66} y={24} width={68} height={112} rx={10} fill={LIGHT.surface} />
    <Path d="M92 124h16" />
    <Path d="M100 50v38M86 75l14 14 14-14M84 104h32" stroke={LIGHT.accent} />
  </Scene>
)
