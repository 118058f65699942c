import { useFrame } from '@/platform/frame/frame'
import { useContentWidth } from '@/theme/useContentWidth'

/** Of a picture that stands where there is nothing to show. In a low window it leaves room for the text and the button below. */
export const usePictureSize = (share = 0.6) => Math.min(useContentWidth() * share, useFrame().height / 3)
