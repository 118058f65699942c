import { StyleSheet, View } from 'react-native'
import { DebouncedSearchInput, type DebouncedSearchInputProps } from '@/components/inputs/DebouncedSearchInput'
import { gap, sizes } from '@/theme/tokens'

/**
 * The search field above a list. It keeps its text itself, so that new results take away neither the text nor the
 * keyboard.
 */
export const SearchField = (field: DebouncedSearchInputProps) => (
  <View style={styles.area}>
    <DebouncedSearchInput {...field} withMargin={false} />
  </View>
)

const styles = StyleSheet.create({
  area: { padding: sizes.screenHorizontalPadding, paddingBottom: gap.gap8 },
})
