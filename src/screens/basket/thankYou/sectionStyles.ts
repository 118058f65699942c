import { StyleSheet } from 'react-native'
import { gap } from '@/theme/tokens'

export const sectionStyles = StyleSheet.create({
  section: { marginBottom: gap.gap24 },
  title: { marginBottom: gap.gap8 },
})
