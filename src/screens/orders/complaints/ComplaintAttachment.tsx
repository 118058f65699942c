import type { Dispatch, SetStateAction } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCross, IconMovie } from '@/components/icons/icons'
import { IconDefaultCategory } from '@/components/pictures/images'
import type { MediaAsset } from '@/platform/media/mediaPicker.types'
import { PlainPicture } from '@/platform/views/plain'
import { border, colors } from '@/theme/tokens'

type ComplaintAttachmentProps = {
  asset: MediaAsset
  index: number
  setImages: Dispatch<SetStateAction<MediaAsset[]>>
}

/** A chosen picture or video, with a cross that takes it away again. */
export const ComplaintAttachment = ({ asset, index, setImages }: ComplaintAttachmentProps) => (
  <View style={styles.attachment}>
    {asset.type?.startsWith('video') ? (
      <IconMovie size={40} color={colors.grayDarken3} />
    ) : (
      <PlainPicture uri={asset.uri} fallback={IconDefaultCategory} style={styles.picture} />
    )}
    <Pressable
      role="button"
      aria-label={`Odebrat přílohu ${asset.fileName}`}
      onPress={() => setImages((images) => images.filter((_, position) => position !== index))}
      style={styles.remove}
    >
      <View style={styles.cross}>
        <IconCross size={16} color={colors.white} />
      </View>
    </Pressable>
  </View>
)

const SIZE = 100

const styles = StyleSheet.create({
  attachment: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: border.radiusMedium,
    backgroundColor: colors.grayLighten5,
  },
  picture: { width: SIZE, height: SIZE },
  // A finger needs more room than the cross takes.
  remove: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'flex-end' },
  cross: { margin: 4, padding: 4, borderRadius: 12, backgroundColor: colors.grayDarken4 },
})
