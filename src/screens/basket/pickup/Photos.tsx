import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { FullScreenImageViewer } from '@/components/pictures/FullScreenImageViewer'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { isFulfilledArray } from '@/core/lists'
import { noop } from '@/core/presence'
import { gap } from '@/theme/tokens'

type PhotosProps = {
  photos: readonly string[]
  /** The large versions, in the same order. */
  detailPhotos: readonly string[]
  marginBottom?: number
}

/** One large picture and the others small below it; each opens over the whole screen. */
export const Photos = ({ photos, detailPhotos, marginBottom = 0 }: PhotosProps) => {
  const [openedIndex, setOpenedIndex] = useState<number>()
  if (!isFulfilledArray(photos) || !isFulfilledArray(detailPhotos)) return null

  return (
    <View style={[styles.gallery, { marginBottom }]}>
      {[detailPhotos[0], ...photos.slice(1, detailPhotos.length)].map((uri, index) => (
        <Pressable
          key={uri}
          role="button"
          aria-label={`Zvětšit fotku ${index + 1}`}
          onPress={() => setOpenedIndex(index)}
          style={index === 0 ? styles.large : styles.small}
        >
          <ImageWithLoader source={{ uri }} resizeMode="cover" />
        </Pressable>
      ))}
      <FullScreenImageViewer
        urls={[...detailPhotos]}
        isVisible={openedIndex !== undefined}
        activeIndex={openedIndex ?? 0}
        onChange={noop}
        onCancel={() => setOpenedIndex(undefined)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  gallery: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap8 },
  large: { width: '100%', aspectRatio: 1 / 0.56 },
  small: { width: 80, height: 80 },
})
