import type { ReactNode } from 'react'
import Svg, { Circle, Path, Rect } from 'react-native-svg'
import { colors } from '@/theme/tokens'

export { default as IconAlarmClock } from 'lucide-react-native/icons/alarm-clock'
export { default as IconSort } from 'lucide-react-native/icons/arrow-down-wide-narrow'
export { default as IconLeftArrow } from 'lucide-react-native/icons/arrow-left'
export { default as IconTransfer } from 'lucide-react-native/icons/arrow-right-left'
export { default as IconB2bSale } from 'lucide-react-native/icons/badge-percent'
export { default as IconCancel } from 'lucide-react-native/icons/ban'
export { default as IconCash } from 'lucide-react-native/icons/banknote'
export { default as IconNotification } from 'lucide-react-native/icons/bell'
export { default as IconWarranty } from 'lucide-react-native/icons/calendar-check-2'
export { default as IconCameraCategory, default as IconInsta } from 'lucide-react-native/icons/camera'
export { default as IconCheck } from 'lucide-react-native/icons/check'
export { default as IconDownArrow } from 'lucide-react-native/icons/chevron-down'
export { default as IconRightArrow } from 'lucide-react-native/icons/chevron-right'
export { default as IconUpArrow } from 'lucide-react-native/icons/chevron-up'
export { default as IconCircleCheck } from 'lucide-react-native/icons/circle-check'
export { default as IconMinusCircle } from 'lucide-react-native/icons/circle-minus'
export { default as IconPlusCircle } from 'lucide-react-native/icons/circle-plus'
export { default as IconHelp } from 'lucide-react-native/icons/circle-question-mark'
export { default as IconAccepted } from 'lucide-react-native/icons/clipboard-check'
export { default as IconClipboard } from 'lucide-react-native/icons/clipboard-list'
export { default as IconClock } from 'lucide-react-native/icons/clock'
export { default as IconCog } from 'lucide-react-native/icons/cog'
export { default as IconCoins } from 'lucide-react-native/icons/coins'
export { default as IconCompass } from 'lucide-react-native/icons/compass'
export { default as IconCopy } from 'lucide-react-native/icons/copy'
export { default as IconCpuCategory } from 'lucide-react-native/icons/cpu'
export { default as IconCard } from 'lucide-react-native/icons/credit-card'
export { default as IconWatchdog } from 'lucide-react-native/icons/dog'
export { default as IconExternal } from 'lucide-react-native/icons/external-link'
export { default as IconEye } from 'lucide-react-native/icons/eye'
export { default as IconEyeCrossed } from 'lucide-react-native/icons/eye-off'
export { default as IconDocs } from 'lucide-react-native/icons/file-text'
export { default as IconMovie } from 'lucide-react-native/icons/film'
export { default as IconFire } from 'lucide-react-native/icons/flame'
export { default as IconFlask, default as IconFlaskCategory } from 'lucide-react-native/icons/flask-conical'
export { default as IconGamePad, default as IconGamepadCategory } from 'lucide-react-native/icons/gamepad-2'
export { default as IconGift } from 'lucide-react-native/icons/gift'
export { default as IconGrafika } from 'lucide-react-native/icons/gpu'
export { default as IconCashOnDelivery } from 'lucide-react-native/icons/hand-coins'
export { default as IconHeart } from 'lucide-react-native/icons/heart'
export { default as IconHistory } from 'lucide-react-native/icons/history'
export { default as IconHome } from 'lucide-react-native/icons/house'
export { default as IconInfo } from 'lucide-react-native/icons/info'
export { default as IconKey } from 'lucide-react-native/icons/key'
export { default as IconKeyboardCategory } from 'lucide-react-native/icons/keyboard'
export { default as IconLaptop, default as IconLaptopCategory } from 'lucide-react-native/icons/laptop'
export { default as IconFoil } from 'lucide-react-native/icons/layers-2'
export { default as IconCategory, default as IconList2 } from 'lucide-react-native/icons/layout-grid'
export { default as IconList } from 'lucide-react-native/icons/layout-list'
export { default as IconLightBulb, default as IconLightBulbCategory } from 'lucide-react-native/icons/lightbulb'
export { default as IconGeoLocation } from 'lucide-react-native/icons/locate-fixed'
export { default as IconLock } from 'lucide-react-native/icons/lock'
export { default as IconLockOpen } from 'lucide-react-native/icons/lock-open'
export { default as IconPost } from 'lucide-react-native/icons/mail'
export { default as IconMapPin } from 'lucide-react-native/icons/map-pin'
export { default as IconComment } from 'lucide-react-native/icons/message-circle'
export { default as IconDarkMode } from 'lucide-react-native/icons/moon'
export { default as IconMagazine } from 'lucide-react-native/icons/newspaper'
export { default as IconNotepad } from 'lucide-react-native/icons/notebook-pen'
export { default as IconPackage } from 'lucide-react-native/icons/package'
export { default as IconToPick } from 'lucide-react-native/icons/package-check'
export { default as IconReloadBox } from 'lucide-react-native/icons/package-open'
export { default as IconPencil } from 'lucide-react-native/icons/pencil'
export { default as IconPlus } from 'lucide-react-native/icons/plus'
export { default as IconStart } from 'lucide-react-native/icons/power'
export { default as IconCompare } from 'lucide-react-native/icons/scale'
export { default as IconMagnifier, default as IconSearch } from 'lucide-react-native/icons/search'
export { default as IconShare } from 'lucide-react-native/icons/share-2'
export { default as IconShield } from 'lucide-react-native/icons/shield'
export { default as IconAntiTheft } from 'lucide-react-native/icons/shield-ban'
export { default as IconBasket } from 'lucide-react-native/icons/shopping-cart'
export { default as IconFilter } from 'lucide-react-native/icons/sliders-horizontal'
export { default as IconMobile, default as IconMobileCategory } from 'lucide-react-native/icons/smartphone'
export { default as IconReceiving } from 'lucide-react-native/icons/square-arrow-down-left'
export { default as IconSending } from 'lucide-react-native/icons/square-arrow-up-right'
export { default as IconSticker } from 'lucide-react-native/icons/sticker'
export { default as IconStore } from 'lucide-react-native/icons/store'
export { default as IconLike } from 'lucide-react-native/icons/thumbs-up'
export { default as IconBin } from 'lucide-react-native/icons/trash-2'
export { default as IconAlert } from 'lucide-react-native/icons/triangle-alert'
export { default as IconTruck } from 'lucide-react-native/icons/truck'
export { default as IconTvCategory } from 'lucide-react-native/icons/tv'
export { default as IconUpload } from 'lucide-react-native/icons/upload'
export { default as IconUser } from 'lucide-react-native/icons/user'
export { default as IconAssembly } from 'lucide-react-native/icons/wrench'
export { default as IconClose, default as IconCross } from 'lucide-react-native/icons/x'
export { default as IconExpress, default as IconLightning } from 'lucide-react-native/icons/zap'

export type IconProps = { size?: number; color?: string }

const Drawing = ({ size = 24, children }: IconProps & { children: ReactNode }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" strokeLinecap="round" strokeLinejoin="round">
    {children}
  </Svg>
)

const TICK = 'M7 12.5l3.5 3.5L17 8.5'

export const IconHeartFull = ({ size, color = colors.red }: IconProps) => (
  <Drawing size={size}>
    <Path
      d="M12 21s-9-5.6-9-12a5 5 0 0 1 9-3 5 5 0 0 1 9 3c0 6.4-9 12-9 12z"
      fill={color}
      stroke={color}
      strokeWidth={1.5}
    />
  </Drawing>
)

/** A tick that stays visible on any ground, cut into a full disc. */
export const IconCheckFull = ({ size, color = colors.green }: IconProps) => (
  <Drawing size={size}>
    {/* The tick is a hole, so that it shows on a coloured button too. */}
    <Path
      d="M12 1a11 11 0 1 0 0 22a11 11 0 0 0 0-22ZM6.1 13.4l4.5 4.4 7.3-8.5-1.9-1.6-5.6 6.5-2.5-2.6Z"
      fill={color}
      fillRule="evenodd"
    />
  </Drawing>
)

// `color` paints the dot of a chosen radio button. Of a ticked box it paints the box, in the dark theme the tick.
export const IconActiveRadio = ({ size, color = colors.white }: IconProps) => (
  <Drawing size={size}>
    <Circle cx={12} cy={12} r={11} fill={colors.navy} />
    <Circle cx={12} cy={12} r={4.5} fill={color} />
  </Drawing>
)

export const IconActiveRadioDM = ({ size, color = colors.black }: IconProps) => (
  <Drawing size={size}>
    <Circle cx={12} cy={12} r={11} fill={colors.white} />
    <Circle cx={12} cy={12} r={4.5} fill={color} />
  </Drawing>
)

export const IconInactiveRadio = ({ size, color = colors.white }: IconProps) => (
  <Drawing size={size}>
    <Circle cx={12} cy={12} r={10.5} fill={color} stroke={colors.gray} />
  </Drawing>
)

export const IconActiveCheckbox = ({ size, color = colors.navy }: IconProps) => (
  <Drawing size={size}>
    <Rect x={1} y={1} width={22} height={22} rx={4} fill={color} />
    <Path d={TICK} stroke={colors.white} strokeWidth={2.5} />
  </Drawing>
)

export const IconActiveCheckboxDM = ({ size, color = colors.black }: IconProps) => (
  <Drawing size={size}>
    <Rect x={1} y={1} width={22} height={22} rx={4} fill={colors.white} />
    <Path d={TICK} stroke={color} strokeWidth={2.5} />
  </Drawing>
)

export const IconInactiveCheckbox = ({ size, color = colors.gray }: IconProps) => (
  <Drawing size={size}>
    <Rect x={1.5} y={1.5} width={21} height={21} rx={4} stroke={color} />
  </Drawing>
)

export const IconDisabledCheckbox = ({ size, color = colors.grayLighten3 }: IconProps) => (
  <Drawing size={size}>
    <Rect x={1.5} y={1.5} width={21} height={21} rx={4} fill={colors.grayLighten5} stroke={color} />
  </Drawing>
)

export const IconDisabledCheckboxDM = ({ size, color = colors.grayDarken1 }: IconProps) => (
  <Drawing size={size}>
    <Rect x={1.5} y={1.5} width={21} height={21} rx={4} fill={colors.grayDarken2} stroke={color} />
  </Drawing>
)

/** The shop's own mark. */
export const IconRyxCategory = ({ size = 24, color = colors.navy }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 32 32" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Path d="M9 26V6h8a6.5 6.5 0 0 1 0 13H9" stroke={color} strokeWidth={4} />
    <Path d="M18.5 19l5.5 7" stroke={colors.orange} strokeWidth={4} />
  </Svg>
)
