import { useFrame } from '@/platform/frame/frame'
import { useContentWidth } from '@/theme/useContentWidth'

/** Of a picture that stands for a whole page. A low window keeps room for the text and the button below. */
export const usePictureSize = () => Math.min(useContentWidth() * 0.6, useFrame().height / 3)
