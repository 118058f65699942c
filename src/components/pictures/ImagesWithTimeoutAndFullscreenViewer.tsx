import { useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { noop } from '@/core/presence'
import { Pressable } from '../buttons/Pressable'
import { FullScreenImageViewer } from './FullScreenImageViewer'
import { ImageWithLoader } from './ImageWithLoader'

export type ImagesWithTimeoutAndFullscreenViewerProps = {
  /** Taken when the strip first shows. */
  photos: string[]
  containerStyle?: StyleProp<ViewStyle>
  imageContainerStyle?: StyleProp<ViewStyle>
}

/** A strip of photos that drops those that don't load and opens the pressed one over the whole screen. */
export const ImagesWithTimeoutAndFullscreenViewer = ({
  photos,
  containerStyle,
  imageContainerStyle,
}: ImagesWithTimeoutAndFullscreenViewerProps) => {
  const [urls, setUrls] = useState(photos)
  const [openedIndex, setOpenedIndex] = useState<number>()

  return (
    <>
      <FullScreenImageViewer
        urls={urls}
        isVisible={openedIndex !== undefined}
        activeIndex={openedIndex ?? 0}
        onChange={noop}
        onCancel={() => setOpenedIndex(undefined)}
      />
      <View style={containerStyle}>
        {urls.map((uri, index) => (
          <Pressable
            key={uri}
            role="button"
            aria-label={`Zvětšit fotku ${index + 1}`}
            onPress={() => setOpenedIndex(index)}
            style={imageContainerStyle}
          >
            <ImageWithLoader
              source={{ uri }}
              priority="high"
              resizeMode="contain"
              timeoutCallback={() => setUrls((current) => current.filter((url) => url !== uri))}
            />
          </Pressable>
        ))}
      </View>
    </>
  )
}
