import { useFrame } from '@/platform/frame/frame'
import { sizes } from './tokens'

/** What a page has between its side paddings. */
export const useContentWidth = () => useFrame().width - 2 * sizes.screenHorizontalPadding
