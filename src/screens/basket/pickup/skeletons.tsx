import type { ReactNode } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import { SkeletonBlock } from '@/components/pictures/SkeletonBlock'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const Frame = ({ height, children }: { height: number; children: ReactNode }) => (
  <View style={[styles.frame, { height, borderColor: useColors()['border-box-secondary'] }]}>{children}</View>
)

export const Bar = ({ width, height = 20 }: { width: DimensionValue; height?: number }) => (
  <SkeletonBlock style={[styles.bar, { width, height }]} />
)

export const PickupPointsCardSkeleton = () => (
  <Frame height={88}>
    <Bar width={296} />
    <Bar width={210} />
    <Bar width={192} />
  </Frame>
)

const styles = StyleSheet.create({
  frame: {
    marginVertical: 6,
    padding: gap.gap12,
    rowGap: 2,
    borderWidth: 1,
    borderRadius: border.radiusMedium,
    overflow: 'hidden',
  },
  bar: { borderRadius: border.radiusMedium, maxWidth: '100%' },
})
