import { StyleSheet, View } from 'react-native'
import { SkeletonBlock } from '@/components/pictures/SkeletonBlock'
import { useColors } from '@/theme/useColors'

/** The place of a tile's picture, stars, two lines of its name and its price. */
const getBlocks = (width: number) => [
  { left: 16, top: 16, width: width - 32, height: 124, borderRadius: 8 },
  { left: 49, top: 152, width: width - 98, height: 18, borderRadius: 8 },
  { left: 16, top: 182, width: width - 32, height: 15, borderRadius: 8 },
  { left: 16, top: 203, width: width - 32, height: 15, borderRadius: 8 },
  { left: (width - 50) / 2, top: 227, width: 50, height: 10, borderRadius: 4 },
]

/** Stands for one tile while a grid of products loads. Its parent gives the place that `x` and `y` count from. */
export const ProductItemSkeletonShape = ({ x, y, width }: { x: number; y: number; width: number }) => {
  const borderColor = useColors()['contentLoader-background']
  return (
    <View style={[styles.card, { left: x, top: y, width, borderColor }]}>
      {getBlocks(width - 2).map((block) => (
        <SkeletonBlock key={block.top} style={[styles.block, block]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { position: 'absolute', height: 249, borderWidth: 1, borderRadius: 12 },
  block: { position: 'absolute' },
})
