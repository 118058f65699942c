import type { ComponentType } from 'react'
import Svg, { Circle, Path } from 'react-native-svg'
import type { PickupPointType } from '@/api/records/delivery'
import type { Shop } from '@/api/records/shop'
import { IconRyxCategory } from '@/components/icons/icons'
import { colors } from '@/theme/tokens'

/** Icons in the colours of their networks: they take no `color`. */
type NetworkIcon = ComponentType<{ size?: number }>

const createDisc =
  (ground: string, drawing: string): NetworkIcon =>
  ({ size = 24 }) => (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Circle cx={12} cy={12} r={12} fill={ground} />
      <Path d={drawing} stroke={colors.white} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )

export const IconRyxCircle = createDisc(colors.navy, 'M9 18V6.5h4.2a3.6 3.6 0 0 1 0 7.2H9m4 0l3.5 4.3')
/** A parcel. */
export const IconUlozenkaCircle = createDisc(colors.cyan, 'M6.5 9.5l5.5-3 5.5 3v6l-5.5 3-5.5-3zl5.5 3 5.5-3M12 12.5v6')
/** A wall of lockers. */
export const IconWedoboxCircle = createDisc(colors.orangeDarken1, 'M7 6.5h10v11H7zM12 6.5v11M7 12h10')
/** A parcel on its way. */
export const IconZasilkovnaCircle = createDisc(colors.redDarken1, 'M7 7h10L7 17h10')

const ICONS: Record<PickupPointType, NetworkIcon> = {
  RYX: IconRyxCircle,
  ULOZENKA: IconUlozenkaCircle,
  WEDOBOX: IconWedoboxCircle,
  ZASILKOVNA: IconZasilkovnaCircle,
}

export const PICKUP_POINT_TYPES = Object.keys(ICONS) as PickupPointType[]

/** Nothing for a network that this version does not know. */
export const getPickupPointIcon = (type: string): NetworkIcon | undefined =>
  Object.hasOwn(ICONS, type) ? ICONS[type as PickupPointType] : undefined

/** A kind that is missing or unknown is taken for a store of the shop itself. */
export const getOfficeSvgIcon = ({ type }: Pick<Shop, 'type'>): NetworkIcon =>
  type === 'ULOZENKA' || type === 'ZASILKOVNA' ? ICONS[type] : IconRyxCategory
