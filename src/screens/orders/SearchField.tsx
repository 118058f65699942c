import { StyleSheet, View } from 'react-native'
import { DebouncedSearchInput, type DebouncedSearchInputProps } from '@/components/inputs/DebouncedSearchInput'
import { gap, sizes } from '@/theme/tokens'

/** Stands over the records that it finds. It keeps what is typed, so a search takes away neither text nor keyboard. */
export const SearchField = (field: DebouncedSearchInputProps) => (
  <View style={styles.area}>
    <DebouncedSearchInput {...field} withMargin={false} />
  </View>
)

const styles = StyleSheet.create({
  area: { padding: sizes.screenHorizontalPadding, paddingBottom: gap.gap8 },
})
