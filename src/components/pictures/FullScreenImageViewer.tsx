import { useRef } from 'react'
import { Modal, StyleSheet, useWindowDimensions, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Gallery } from 'react-native-zoom-toolkit'
import { colors } from '@/theme/tokens'
import { Pressable } from '../buttons/Pressable'
import { IconCross } from '../icons/icons'
import { ImageWithLoader } from './ImageWithLoader'
import { imageSliderStyles } from './imageSliderStyles'

export type FullScreenImageViewerProps = {
  urls?: string[]
  isVisible: boolean
  /** Index of the picture shown first. */
  activeIndex: number
  /** Receives the index of the picture that a swipe led to. */
  onChange: (index: number) => void
  onCancel: () => void
}

const Pictures = ({ urls = [], activeIndex, onChange, onCancel }: Omit<FullScreenImageViewerProps, 'isVisible'>) => {
  const size = useWindowDimensions()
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
    <Gallery
      data={urls}
      initialIndex={activeIndex}
      renderItem={(uri) => (
        <View style={{ width: size.width, height: size.height }}>
          <ImageWithLoader source={{ uri }} />
        </View>
      )}
      onIndexChange={change}
      onSwipe={(direction) => {
        if (direction === 'down') {
          onCancel()
        }
      }}
    />
  )
}

/** Pictures over the whole screen, to zoom and swipe. A cross or a swipe down asks the owner to hide it. */
export const FullScreenImageViewer = ({ isVisible, onCancel, ...pictures }: FullScreenImageViewerProps) => (
  <Modal transparent visible={isVisible} animationType="fade" onRequestClose={onCancel}>
    <GestureHandlerRootView style={styles.ground}>
      <Pictures {...pictures} onCancel={onCancel} />
      <Pressable
        role="button"
        aria-label="Zavřít"
        onPress={onCancel}
        style={[imageSliderStyles.fullScreenPhotoHeader, styles.close]}
      >
        <IconCross size={20} color={colors.white} />
      </Pressable>
    </GestureHandlerRootView>
  </Modal>
)

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.black },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
