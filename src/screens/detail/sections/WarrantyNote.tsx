import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { HTMLContent, htmlConfig } from '@/components/texts/html'
import { colors, gap } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'

/** The server writes warnings as plain text. */
export const fixHtmlStyle = (html: string) => html.replaceAll('Upozornění:', '<strong>Upozornění: </strong>')

const writeParagraphs = (color: string): typeof htmlConfig => ({
  ...htmlConfig,
  tagsStyles: { ...htmlConfig.tagsStyles, p: { color, fontSize: 13, lineHeight: 19.5, marginTop: 0, marginBottom: 0 } },
})
const CONFIGS = { LIGHT: writeParagraphs(colors.navyDarken2), DARK: writeParagraphs(colors.white) }

type WarrantyNoteProps = { warrantyNote?: string | null; style?: StyleProp<ViewStyle> }

/** What the shop says of a product's warranty, on a ground of its own. */
export const WarrantyNote = ({ warrantyNote, style }: WarrantyNoteProps) => (
  <View style={[styles.box, { backgroundColor: useColors()['background-last-searched'] }, style]}>
    <HTMLContent html={fixHtmlStyle(warrantyNote ?? '')} config={CONFIGS[useTheme()]} />
  </View>
)

const styles = StyleSheet.create({ box: { borderRadius: 3, padding: gap.gap12 } })
