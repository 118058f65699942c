import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { ALL_THEMES, type ColorToken } from '@/theme/colorTokens'
import { useColors } from '@/theme/useColors'

/** A colour's name over its values in all themes, the light one first. */
export const ThemeColors = ({ colorName }: { colorName: ColorToken }) => {
  const themeColors = useColors()
  const color = themeColors['text-primary']
  return (
    <>
      <Typography bold color={color}>
        {colorName}
      </Typography>
      <View style={styles.row}>
        {ALL_THEMES.map((table) => (
          <View key={table['background-primary']} style={styles.cell}>
            <View
              style={[styles.swatch, { borderColor: themeColors['border-primary'], backgroundColor: table[colorName] }]}
            />
            <Typography color={color}>{table[colorName]}</Typography>
          </View>
        ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { marginHorizontal: 20, marginBottom: 40 },
  swatch: { width: 44, height: 44, borderRadius: 22, borderWidth: 1, margin: 10 },
})
