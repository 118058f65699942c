import { useFrame } from '@/platform/frame/frame'
import { useContentWidth } from '@/theme/useContentWidth'

/** The size of a picture that fills a page. A low window keeps room for the text and the button below it. */
export const usePictureSize = (share = 0.6) => Math.min(useContentWidth() * share, useFrame().height / 3)
