import { useRef } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Gallery } from 'react-native-zoom-toolkit'
import { FullScreenPicture } from './FullScreenPicture'

export type ZoomablePicturesProps = {
  urls?: string[]
  /** Index of the picture shown first. */
  activeIndex: number
  /** Receives the index of the picture that a swipe led to. */
  onChange: (index: number) => void
  /** Called by a swipe down. */
  onCancel: () => void
}

/** Pictures over the whole screen, to zoom and swipe. */
export const ZoomablePictures = ({ urls = [], activeIndex, onChange, onCancel }: ZoomablePicturesProps) => {
  const shownIndex = useRef(activeIndex)

  const change = (index: number) => {
    // The gallery also reports the picture it starts with.
    if (index === shownIndex.current) {
      return
    }
    shownIndex.current = index
    onChange(index)
  }

  return (
    <GestureHandlerRootView>
      <Gallery
        data={urls}
        initialIndex={activeIndex}
        renderItem={(uri) => <FullScreenPicture uri={uri} />}
        onIndexChange={change}
        onSwipe={(direction) => {
          if (direction === 'down') {
            onCancel()
          }
        }}
      />
    </GestureHandlerRootView>
  )
}
