import { Platform, StyleSheet } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { colors, gap, sizes } from '@/theme/tokens'

const statusBarHeight = initialWindowMetrics?.insets.top ?? 0

/** On Android the application draws under the status bar, so its height comes on top. */
export const STATIC_NAV_HEADER_HEIGHT = Platform.select({ ios: 95, android: 60 + statusBarHeight, default: 70 })

const ICON_SLOT = { width: 54, height: 24, marginTop: 2, alignItems: 'center', justifyContent: 'center' } as const
const LOGO_ROW = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 20 } as const

const TOOLS_WIDTH = 4 * 20 + 3 * gap.gap18 + 16
/** What stands at the left ends before the tools, also on narrow phones. */
const besideTools = (marginLeft: number) => ({
  marginLeft,
  width: sizes.device.width - marginLeft - TOOLS_WIDTH,
})

export const headerButtonStyles = StyleSheet.create({
  container: ICON_SLOT,
  welcomeText: { flexDirection: 'row', flexWrap: 'wrap', ...besideTools(sizes.screenHorizontalPadding) },
})

export const headerLogoStyles = StyleSheet.create({
  container: { ...LOGO_ROW, flex: 1 },
  leftLogoContainer: { ...LOGO_ROW, justifyContent: 'flex-start', ...besideTools(14) },
  blackFriday: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: gap.gap4, paddingRight: gap.gap8 },
  blackFridayPicture: { width: 100, height: 25, flexShrink: 1 },
  backButton: { marginLeft: gap.gap8 },
  leftLogo: { marginLeft: gap.gap20, flexShrink: 1 },
})

export const headerTitleStyles = StyleSheet.create({
  title: { marginHorizontal: 5, textAlign: 'center', fontSize: sizes.header },
})

export const getHeaderStyle = (isBordered = false, theme: 'LIGHT' | 'DARK' = 'LIGHT') => {
  const isDark = theme === 'DARK'
  return {
    height: STATIC_NAV_HEADER_HEIGHT,
    borderBottomWidth: 1,
    backgroundColor: isDark ? colors.black : colors.white,
    borderBottomColor: isDark ? colors.grayDarken2 : isBordered ? colors.grayLighten4 : colors.white,
  }
}

export const getPlimMagHeaderStyle = () => ({
  height: STATIC_NAV_HEADER_HEIGHT,
  backgroundColor: colors.redDarken2,
  shadowOffset: { width: 0, height: 0 },
  borderBottomWidth: 0,
})
