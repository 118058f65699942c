import { StyleSheet } from 'react-native'
import { gap, sizes } from '@/theme/tokens'

export const sectionStyles = StyleSheet.create({
  header: {
    marginVertical: gap.gap16,
    paddingHorizontal: sizes.screenHorizontalPadding,
    fontSize: sizes.header,
    textAlign: 'center',
  },
  row: { paddingHorizontal: gap.gap8 },
})
