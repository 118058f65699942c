import type { ComponentType } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { ParcelTrackingIcon, ParcelTrackingStep } from '@/api/records/order'
import {
  IconAccepted,
  IconAlert,
  IconAssembly,
  IconCancel,
  IconCheck,
  IconCog,
  IconPackage,
  type IconProps,
  IconRightArrow,
  IconStore,
  IconToPick,
  IconTruck,
} from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import type { ShippingVariant } from '@/state/delivery/shipping'
import type { ColorToken } from '@/theme/colorTokens'
import { colors, gap } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'

/** What a screen reader adds to a station. To the eye the present one is bold, and what lies ahead is pale. */
const STATES = { PRESENT: ', současný stav', PASSED: '', AHEAD: ', zatím ne' }

type TimelineTheme = {
  background: Pick<ViewStyle, 'backgroundColor' | 'borderColor' | 'borderWidth'>
  icon: string
  text: ColorToken
  state: keyof typeof STATES
}

type Station = { text: string; Icon: ComponentType<IconProps>; theme: TimelineTheme }

const createTheme = (
  backgroundColor: string,
  icon: string,
  text: ColorToken = 'text-timeline-black',
  state: keyof typeof STATES = 'AHEAD',
): TimelineTheme => ({ background: { backgroundColor }, icon, text, state })

const PLAIN = createTheme(colors.grayLighten4, colors.grayDarken3)
const REACHED = {
  LIGHT: createTheme(colors.navyDarken1, colors.white, 'background-parcelTracking', 'PRESENT'),
  DARK: createTheme(colors.navyLighten1, colors.white, 'background-parcelTracking', 'PRESENT'),
}
const UNPAID = {
  LIGHT: createTheme(colors.redLighten7, colors.red, 'text-timeline-red', 'PRESENT'),
  DARK: createTheme(colors.redDarken2, colors.white, 'text-productTile-actionPrice', 'PRESENT'),
}

const HANDED_OVER: Station = { text: 'Předáno přepravci', Icon: IconTruck, theme: PLAIN }

/** The usual stations, for an order that is not tracked yet. */
const getExpectedStations = (
  variant: `${ShippingVariant}`,
  isPaid: boolean | undefined,
  theme: 'LIGHT' | 'DARK',
): Station[] => {
  const accepted = { text: 'Přijato', Icon: IconAccepted, theme: REACHED[theme] }
  if (variant === 'PERSONAL') {
    return [{ ...accepted, theme: REACHED.LIGHT }, HANDED_OVER, { text: 'K vyzvednutí', Icon: IconStore, theme: PLAIN }]
  }
  return [
    isPaid === false ? { text: 'Čekáme na platbu', Icon: IconAlert, theme: UNPAID[theme] } : accepted,
    HANDED_OVER,
    { text: 'Vyzvednuto', Icon: IconCheck, theme: PLAIN },
  ]
}

const STEP_ICONS: Record<ParcelTrackingIcon, ComponentType<IconProps>> = {
  NEW: IconAccepted,
  CANCELLING: IconCog,
  CANCELLED: IconCancel,
  FINISHED: IconCheck,
  PREPARATION: IconPackage,
  SHIPPED: IconTruck,
  FOR_PICKUP: IconToPick,
  ASSEMBLY: IconAssembly,
  UNKNOWN: IconCheck,
}

const getStepTheme = ({ highlight, current }: ParcelTrackingStep, theme: 'LIGHT' | 'DARK'): TimelineTheme => {
  const state = current ? 'PRESENT' : highlight ? 'PASSED' : 'AHEAD'
  const look = { text: 'text-timeline-black', state } as const
  if (theme === 'DARK') {
    return {
      ...look,
      background: { backgroundColor: highlight ? colors.navyDarken2 : colors.grayDarken2 },
      icon: colors.white,
    }
  }
  return highlight
    ? { ...look, background: { backgroundColor: colors.navyDarken1 }, icon: colors.white }
    : {
        ...look,
        background: { backgroundColor: colors.white, borderWidth: 1, borderColor: colors.blueLighten5 },
        icon: colors.black,
      }
}

type TimelineSectionProps = {
  shippingVariant: `${ShippingVariant}`
  isPaid?: boolean
  /** The steps that the shop tells; without them the usual ones are shown. */
  shippingList?: ParcelTrackingStep[]
}

/** Where an order stands, as up to three stations with arrows between them. */
export const TimelineSection = ({ shippingVariant, isPaid, shippingList }: TimelineSectionProps) => {
  const theme = useTheme()
  const stations = shippingList
    ? shippingList.map((step) => ({
        text: step.title,
        Icon: STEP_ICONS[step.icon] ?? IconCheck,
        theme: getStepTheme(step, theme),
      }))
    : getExpectedStations(shippingVariant, isPaid, theme)
  const last = stations.length - 1

  return (
    <View style={styles.timeline}>
      {stations.map((station, index) => (
        <View key={station.text} style={index === 0 || index === last ? styles.end : styles.middle}>
          {index > 0 && index === last && <Arrow />}
          <TimelineStatus {...station} />
          {index === 0 && <Arrow />}
        </View>
      ))}
    </View>
  )
}

const Arrow = () => (
  <View style={styles.arrow}>
    <IconRightArrow size={24} color={useColors()['parcel-tracking-arrow']} />
  </View>
)

const TimelineStatus = ({ text, Icon, theme }: Station) => (
  <View style={styles.station}>
    <View style={[styles.circle, theme.background]}>
      <Icon size={20} color={theme.icon} />
    </View>
    {/* The text reaches under the arrows beside it: "Připravujeme" needs that room on a small phone. */}
    <Typography
      center
      size={12}
      bold={theme.state === 'PRESENT'}
      color={useColors()[theme.text]}
      marginHorizontal={-8}
      aria-label={text + STATES[theme.state]}
    >
      {text}
    </Typography>
  </View>
)

const styles = StyleSheet.create({
  timeline: { flexDirection: 'row', justifyContent: 'space-between', width: '100%', marginTop: gap.gap16 },
  end: { flexDirection: 'row', width: '33%' },
  middle: { width: '25%' },
  station: { flex: 1, alignItems: 'center' },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center', marginBottom: 9 },
  arrow: { height: 40, justifyContent: 'center' },
})
