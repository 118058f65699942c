import { Platform, StyleSheet } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { useStatusBarHeight } from '@/platform/frame/statusBarHeight'
import { colors, gap, sizes } from '@/theme/tokens'

const BAR_HEIGHT = Platform.select({ ios: 48, android: 60, default: 70 })

/** A header reaches under the status bar. */
export const useHeaderHeight = () => BAR_HEIGHT + useStatusBarHeight()

const ICON_SLOT = { width: 54, height: 24, marginTop: 2, alignItems: 'center', justifyContent: 'center' } as const
const LOGO_ROW = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 20 } as const

const TOOLS_WIDTH = 4 * 20 + 3 * gap.gap18 + 16
/** The width of the left part of a header: it ends before the tools, also on narrow phones. */
export const useWidthBesideTools = () => ({ width: useFrame().width - sizes.screenHorizontalPadding - TOOLS_WIDTH })

export const headerButtonStyles = StyleSheet.create({
  container: ICON_SLOT,
  welcomeText: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: sizes.screenHorizontalPadding },
})

export const headerLogoStyles = StyleSheet.create({
  container: { ...LOGO_ROW, flex: 1 },
  leftLogoContainer: { ...LOGO_ROW, justifyContent: 'flex-start', marginLeft: 14 },
  blackFriday: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: gap.gap4, paddingRight: gap.gap8 },
  blackFridayPicture: { width: 100, height: 25, flexShrink: 1 },
  backButton: { marginLeft: gap.gap8 },
  leftLogo: { marginLeft: gap.gap20, flexShrink: 1 },
})

export const headerTitleStyles = StyleSheet.create({
  // A padding and no margin, or the hook of a final "ď" would be cut off.
  title: { paddingHorizontal: 5, textAlign: 'center', fontSize: sizes.header },
})

export const getHeaderStyle = (height: number, isBordered = false, theme: 'LIGHT' | 'DARK' = 'LIGHT') => {
  const isDark = theme === 'DARK'
  return {
    height,
    borderBottomWidth: 1,
    backgroundColor: isDark ? colors.black : colors.white,
    borderBottomColor: isDark ? colors.grayDarken2 : isBordered ? colors.grayLighten4 : colors.white,
  }
}

export const getPlimMagHeaderStyle = (height: number) => ({
  height,
  backgroundColor: colors.redDarken2,
  shadowOffset: { width: 0, height: 0 },
  borderBottomWidth: 0,
})
