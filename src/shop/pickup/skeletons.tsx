import type { ReactNode } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import { SkeletonBlock } from '@/components/pictures/SkeletonBlock'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const Frame = ({ height, children }: { height: number; children: ReactNode }) => (
  <View style={[styles.frame, { height, borderColor: useColors()['border-box-secondary'] }]}>{children}</View>
)

const Bar = ({ width, height = 20 }: { width: DimensionValue; height?: number }) => (
  <SkeletonBlock style={[styles.bar, { width, height }]} />
)

export const PickupPointsCardSkeleton = () => (
  <Frame height={88}>
    <Bar width={296} />
    <Bar width={210} />
    <Bar width={192} />
  </Frame>
)

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>

export const PickupPointsExpandedCardSkeleton = () => (
  <Frame height={374}>
    <Bar width="80%" />
    <Bar width="76%" />
    <Bar width="70%" />
    {['today', 'tomorrow'].map((day) => (
      <Row key={day}>
        <Bar width="15%" />
        <Bar width="15%" />
      </Row>
    ))}
    <Row>
      <Bar width={80} height={80} />
      <Bar width={80} height={80} />
      <Bar width={80} height={80} />
    </Row>
    <Bar width="93%" height={38} />
    <Bar width="93%" height={38} />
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
  row: { flexDirection: 'row', columnGap: gap.gap8, marginVertical: gap.gap8 },
})
