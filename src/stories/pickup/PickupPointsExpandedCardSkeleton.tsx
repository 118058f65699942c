import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Bar, Frame } from '@/screens/basket/pickup/skeletons'
import { gap } from '@/theme/tokens'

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
  row: { flexDirection: 'row', columnGap: gap.gap8, marginVertical: gap.gap8 },
})
