import Svg, { Circle, G, Path, Rect } from 'react-native-svg'
import { createPicture } from '@/components/icons/pictures'
import { colors } from '@/theme/tokens'

export const IconInvoice = createPicture(({ surface, accent }) => (
  <>
    <Path d="M64 28h52l20 20v86l-12-8-12 8-12-8-12 8-12-8-12 8z" fill={surface} />
    <Path d="M116 28v20h20" />
    <Path d="M80 66h40M80 82h40" />
    <Path d="M80 102h18" stroke={accent} />
  </>
))

export const RmasIcon = createPicture(({ surface, accent }) => (
  <>
    <Rect x={58} y={34} width={84} height={100} rx={8} fill={surface} />
    <Rect x={80} y={24} width={40} height={18} rx={6} fill={surface} />
    <Path d="M82 90l13 13 25-29" stroke={accent} />
  </>
))

export const IconEmptyVouchers = createPicture(({ surface, accent }) => (
  <>
    <Path d="M42 50h116v20a11 11 0 0 0 0 22v20H42V92a11 11 0 0 0 0-22z" fill={surface} />
    <Path d="M78 50v62" strokeDasharray="2 10" />
    <Path d="M104 94l32-28" stroke={accent} />
    <Circle cx={106} cy={68} r={4} stroke={accent} />
    <Circle cx={134} cy={92} r={4} stroke={accent} />
  </>
))

/** A parcel that the shop has taken over. It stands in a frame of its own, alike in both themes. */
export const IconFinishedComplaint = () => (
  <Svg width="100%" height="100%" viewBox="0 0 300 200" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Rect width={300} height={200} fill={colors.navyLighten7} />
    <Path d="M0 168h300v32H0z" fill={colors.navyLighten6} />
    <G stroke={colors.navyLighten2} strokeWidth={4}>
      <Path d="M92 84l58-22 58 22v66l-58 22-58-22z" fill={colors.white} />
      <Path d="M92 84l58 22 58-22M150 106v66M121 73l58 22v20" />
    </G>
    <Circle cx={214} cy={70} r={30} fill={colors.green} />
    <Path d="M200 71l10 10 19-21" stroke={colors.white} strokeWidth={6} />
    <Path d="M50 60h14M57 53v14M70 118h10M75 113v10" stroke={colors.orange} strokeWidth={4} />
  </Svg>
)
