import { useFrame } from '@/platform/frame/frame'
import { sizes } from './tokens'

/** The width between a page's side paddings. */
export const useContentWidth = () => useFrame().width - 2 * sizes.screenHorizontalPadding
