import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, useAnimatedValue } from 'react-native'
import type { ColumnScrollerProps } from './ColumnScroller.types'

export const ColumnScroller = ({ columnWidth, inset, children, labels, onMove }: ColumnScrollerProps) => {
  const offset = useAnimatedValue(0)
  // The phone itself moves the labels against the columns, so they hold still however busy the application is.
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
    useNativeDriver: true,
    listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => onMove(nativeEvent.contentOffset.x),
  })

  return (
    <Animated.ScrollView
      horizontal
      bounces={false}
      overScrollMode="never"
      decelerationRate="fast"
      snapToInterval={columnWidth}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      contentContainerStyle={[styles.content, { paddingHorizontal: inset }]}
    >
      {children}
      <Animated.View
        pointerEvents="box-none"
        style={[styles.labels, { left: inset, width: 2 * columnWidth, transform: [{ translateX: offset }] }]}
      >
        {labels}
      </Animated.View>
    </Animated.ScrollView>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 }, labels: { position: 'absolute', top: 0 } })
