import type { Ref } from 'react'
import { FlatList, type FlatListInstance, type FlatListProps } from 'react-native'
import { useFrame } from '@/platform/frame/frame'

type SwipedPagesProps<Item> = Pick<FlatListProps<Item>, 'data' | 'renderItem' | 'keyExtractor' | 'style'> & {
  ref?: Ref<FlatListInstance>
  shownIndex: number
  onShow: (index: number) => void
}

/** Items as wide as the application, to be swiped one by one. */
export const SwipedPages = <Item,>({ shownIndex, onShow, ...props }: SwipedPagesProps<Item>) => {
  const { width } = useFrame()
  return (
    <FlatList
      // A phone would keep its place in points, which lies between two items once the window has another width.
      key={width}
      initialScrollIndex={shownIndex}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      initialNumToRender={1}
      windowSize={3}
      getItemLayout={(_, index) => ({ length: width, offset: index * width, index })}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onShow(Math.round(nativeEvent.contentOffset.x / width))}
      {...props}
    />
  )
}
