import { useRef } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Gallery, type GalleryRefType } from 'react-native-zoom-toolkit'
import { FullScreenPicture } from './FullScreenPicture'

export type ZoomablePicturesProps = {
  urls?: string[]
  /** Index of the picture shown first. */
  activeIndex: number
  /** Receives the index of the picture that a swipe led to. */
  onChange: (index: number) => void
  /** Called by a pull downwards. */
  onCancel: () => void
}

/** A slow pull closes the pictures from this length on. The gallery itself reports only quick ones. */
const SHORTEST_PULL = 60

/** Pictures over the whole screen, to zoom and swipe. */
export const ZoomablePictures = ({ urls = [], activeIndex, onChange, onCancel }: ZoomablePicturesProps) => {
  const gallery = useRef<GalleryRefType>(null)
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
        ref={gallery}
        data={urls}
        initialIndex={activeIndex}
        renderItem={(uri, index) => <FullScreenPicture uri={uri} label={`Fotka ${index + 1} z ${urls.length}`} />}
        onIndexChange={change}
        onSwipe={(direction) => {
          if (direction === 'down') {
            onCancel()
          }
        }}
        onPanEnd={({ translationX, translationY }) => {
          const isDownwards = translationY > SHORTEST_PULL && translationY > Math.abs(translationX)
          // In a zoomed picture, a pull only moves the picture.
          if (isDownwards && gallery.current?.getState().scale === 1) {
            onCancel()
          }
        }}
      />
    </GestureHandlerRootView>
  )
}
