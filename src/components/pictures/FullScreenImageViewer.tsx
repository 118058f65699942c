import { StyleSheet, View } from 'react-native'
import { SystemModal } from '@/platform/dialogs/SystemModal'
import { LightStatusBar } from '@/platform/frame/statusBar'
import { colors } from '@/theme/tokens'
import { IconButton } from '../buttons/IconButton'
import { IconCross } from '../icons/icons'
import { RecordBoundary } from '../page/boundaries'
import { createLatePart } from '../page/createLatePart'
import { FullScreenPicture } from './FullScreenPicture'
import { imageSliderStyles } from './imageSliderStyles'
import type { ZoomablePicturesProps } from './ZoomablePictures'

// Zooming takes more code than all else on a page with photos. Until it is there, the picture can be looked at.
const ZoomablePictures = createLatePart(
  async () => (await import('./ZoomablePictures')).ZoomablePictures,
  ({ urls, activeIndex }: ZoomablePicturesProps) => <FullScreenPicture uri={urls?.[activeIndex]} />,
)

export type FullScreenImageViewerProps = ZoomablePicturesProps & {
  isVisible: boolean
  /** Called when the pictures have closed. */
  onDismiss?: () => void
}

/** Pictures over the whole screen, to zoom and swipe. A cross or a swipe down asks the owner to hide it. */
export const FullScreenImageViewer = ({ isVisible, onDismiss, ...pictures }: FullScreenImageViewerProps) => (
  <SystemModal
    transparent
    visible={isVisible}
    animationType="fade"
    onRequestClose={pictures.onCancel}
    onDismiss={onDismiss}
    aria-label="Fotografie"
  >
    <LightStatusBar />
    <View style={styles.ground}>
      <RecordBoundary>
        <ZoomablePictures {...pictures} />
      </RecordBoundary>
      <IconButton
        icon={IconCross}
        label="Zavřít"
        size={20}
        color={colors.white}
        onPress={pictures.onCancel}
        style={imageSliderStyles.fullScreenPhotoHeader}
      />
    </View>
  </SystemModal>
)

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.black },
})
