import { StyleSheet } from 'react-native'
import { border, colors, gap } from '@/theme/tokens'

/** The green frame of contactless pickup. A ready order has a light ground in both themes, so its texts are dark. */
export const contactlessStyles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: colors.green, borderRadius: border.radiusLarge, padding: gap.gap16 },
  ready: { backgroundColor: colors.greenLighten7 },
  readyText: { color: colors.greenDarken1 },
  onReady: { color: colors.grayDarken3 },
})
