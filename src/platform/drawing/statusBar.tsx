import { StatusBar } from 'expo-status-bar'
import { StyleSheet, View } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

/** `style` is the colour of the bar's own texts and icons. */
export const SystemStatusBar = ({ style, backgroundColor }: { style: 'light' | 'dark'; backgroundColor: string }) => (
  <>
    <StatusBar style={style} />
    {/* The systems draw the bar transparent, so its ground is ours. */}
    <View style={[styles.ground, { backgroundColor }]} />
  </>
)

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: initialWindowMetrics?.insets.top ?? 0,
    zIndex: 1,
    pointerEvents: 'none',
  },
})
