import { useRef, useState } from 'react'
import { type FlatListInstance, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Pressable } from '@/components/buttons/Pressable'
import { useModal } from '@/components/notices/Modal'
import { FullScreenImageViewer } from '@/components/pictures/FullScreenImageViewer'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { imageSliderStyles } from '@/components/pictures/imageSliderStyles'
import { IconDefaultCategory } from '@/components/pictures/images'
import { PictureRow } from '@/components/pictures/PictureRow'
import { Typography } from '@/components/texts/Typography'
import { useFrame } from '@/platform/frame/frame'
import { colors } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { SectionProps } from '../page/section'

const SIDE_SPACE = 30

/** One photo as wide as the screen, or what stands for a product without any. Until its photos are known, the place stays white. */
const SliderProductImage = ({ source }: { source?: string }) => {
  const { width } = useFrame()
  return (
    <View style={[styles.page, { width }]}>
      {source !== '' && (
        <ImageWithLoader
          source={source === undefined ? IconDefaultCategory : { uri: source }}
          // The small picture that the tile had stays until the photo is there.
          withLoader={false}
          width={width - SIDE_SPACE}
          height={imageSliderStyles.image.height}
        />
      )}
    </View>
  )
}

const ImagePaginator = ({ size, paginationIndex }: { size: number; paginationIndex: number }) => (
  <View
    pointerEvents="none"
    style={[imageSliderStyles.paginationBox, { backgroundColor: useColors()['background-paginator'] }]}
  >
    <Typography style={imageSliderStyles.paginationText}>
      {paginationIndex + 1} / {size}
    </Typography>
  </View>
)

const Photos = ({ urls }: { urls: string[] }) => {
  const pages = useRef<FlatListInstance>(null)
  const [shownIndex, setShownIndex] = useState(0)
  const viewer = useModal()

  const showPhoto = (index: number) => {
    setShownIndex(index)
    pages.current?.scrollToIndex({ index, animated: false })
  }

  return (
    <View style={imageSliderStyles.slide}>
      <FullScreenImageViewer
        urls={urls}
        isVisible={viewer.isVisible}
        activeIndex={shownIndex}
        onChange={showPhoto}
        onCancel={viewer.close}
        // On closing, a browser gives the focus back to the photo that was pressed, and scrolls there. This returns to
        // the last one seen.
        onDismiss={() => showPhoto(shownIndex)}
      />
      <PictureRow
        ref={pages}
        data={urls}
        shownIndex={shownIndex}
        onChange={setShownIndex}
        renderItem={({ item, index }) => (
          <Pressable
            role="button"
            aria-label={`Zvětšit fotku ${index + 1}`}
            onPress={viewer.open}
            style={styles.pressArea}
          >
            <SliderProductImage source={item} />
          </Pressable>
        )}
      />
      <ImagePaginator size={urls.length} paginationIndex={shownIndex} />
    </View>
  )
}

/** The product's photos to swipe. A press opens them over the whole screen. */
export const MemoImageSlider = ({ detail }: SectionProps) => {
  const urls = getRecords(detail.product.detailPhotos)
  return urls.length > 0 ? (
    <Photos urls={urls} />
  ) : (
    <View style={imageSliderStyles.slide}>
      <SliderProductImage />
    </View>
  )
}

const styles = StyleSheet.create({
  // The list would cut off the ring of the keyboard's focus, so it lies inside, above the photo.
  pressArea: { outlineOffset: -4 },
  page: { zIndex: -1, alignItems: 'center', backgroundColor: colors.white },
})
