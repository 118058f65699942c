import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ColumnScrollerProps } from './ColumnScroller.types'

export const ColumnScroller = ({ columnWidth, inset, children, labels, onMove }: ColumnScrollerProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    scrollEventThrottle={16}
    onScroll={({ nativeEvent }) => onMove(nativeEvent.contentOffset.x)}
    style={[styles.snapping, { scrollPaddingLeft: inset } as ViewStyle]}
    contentContainerStyle={[styles.content, { paddingHorizontal: inset }]}
  >
    {children.map((column) => (
      <View key={column.key} style={styles.column}>
        {column}
      </View>
    ))}
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <View pointerEvents="box-none" style={[styles.labels, { left: inset, width: 2 * columnWidth }]}>
        {labels}
      </View>
    </View>
  </ScrollView>
)

// Styles of browsers only, which the phone's types do not know.
const SNAPPING: object = { scrollSnapType: 'x mandatory' }
const COLUMN: object = { scrollSnapAlign: 'start' }
const LABELS: object = { position: 'sticky', alignSelf: 'flex-start' }

const styles = StyleSheet.create({ snapping: SNAPPING, content: { flexGrow: 1 }, column: COLUMN, labels: LABELS })
