import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { SystemStatusBar } from '@/platform/frame/statusBar'
import { colors } from '@/theme/tokens'
import { useTheme } from '@/theme/useColors'

/** The root view of the application. The system's status bar follows the theme and the Black Friday event. */
export const Style = ({ children }: PropsWithChildren) => {
  const isBlackFriday = useIsBlackFridayActive()
  const isDark = useTheme() === 'DARK' || isBlackFriday
  return (
    <View style={styles.root}>
      <SystemStatusBar style={isDark ? 'light' : 'dark'} backgroundColor={isDark ? colors.black : colors.white} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.white } })
