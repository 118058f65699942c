import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { ALL_THEMES, colorThemeNames } from '@/theme/colorTokens'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { Stories } from './registry'

const Swatches = () => {
  const themeColors = useColors()
  return colorThemeNames.map((name) => (
    <View key={name} style={styles.row}>
      {ALL_THEMES.map((table) => (
        <View
          key={table['background-primary']}
          style={[styles.swatch, { backgroundColor: table[name], borderColor: themeColors['border-primary'] }]}
        />
      ))}
      <Typography caption>{name}</Typography>
    </View>
  ))
}

export const stories: Stories = { 'light and dark theme': () => <Swatches /> }

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8, marginBottom: gap.gap4 },
  swatch: { width: 32, height: 24, borderWidth: 1, borderRadius: border.radiusMedium },
})
