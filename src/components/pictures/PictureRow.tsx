import type { Ref } from 'react'
import { FlatList, type FlatListInstance, type FlatListProps } from 'react-native'
import { useFrame } from '@/platform/frame/frame'

type PictureRowProps<Item> = Pick<FlatListProps<Item>, 'data' | 'renderItem' | 'keyExtractor' | 'style'> & {
  ref?: Ref<FlatListInstance>
  shownIndex: number
  onChange: (index: number) => void
}

/** Pictures as wide as the screen, to swipe one by one. */
export const PictureRow = <Item,>({ shownIndex, onChange, ...row }: PictureRowProps<Item>) => {
  const { width } = useFrame()
  return (
    <FlatList
      {...row}
      // A new list when a phone is unfolded. The old one would keep its offset, where another picture stands then. If
      // it was told to scroll, Android would do so before the pictures have their new width.
      key={width}
      initialScrollIndex={shownIndex}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      initialNumToRender={1}
      windowSize={3}
      getItemLayout={(_, index) => ({ length: width, offset: index * width, index })}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // While the pictures are still narrower than the unfolded window, the list scrolls by itself: no swipe.
        if (layoutMeasurement.width < width + 1) onChange(Math.round(contentOffset.x / width))
      }}
    />
  )
}
