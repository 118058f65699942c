import { StyleSheet } from 'react-native'
import { colors, gap, zIndex } from '@/theme/tokens'

export const imageSliderStyles = StyleSheet.create({
  slide: { height: 270, backgroundColor: colors.white, paddingTop: gap.gap12 },
  paginationBox: {
    flexGrow: 1,
    backgroundColor: '#C4C4C4',
    borderRadius: 100,
    padding: 2,
    paddingHorizontal: 6,
    position: 'absolute',
    bottom: gap.gap12,
    right: gap.gap12,
  },
  paginationText: { fontSize: 10, color: '#fff' },
  image: { height: 210 },
  fullScreenPhotoHeader: { position: 'absolute', right: 10, top: 40, zIndex: zIndex.max },
  // Unused so far.
  paginationStyle: { bottom: 5 },
  imageContainer: { alignItems: 'center' },
})
