import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useFrame } from '@/platform/frame/frame'
import { sizes } from './tokens'

/** What a page has between its side paddings, and beside the camera of a phone that lies on its side. */
export const useContentWidth = () => {
  const { left = 0, right = 0 } = useContext(SafeAreaInsetsContext) ?? {}
  return useFrame().width - left - right - 2 * sizes.screenHorizontalPadding
}
