import { useWindowDimensions } from 'react-native'

/** On a computer the page leaves room beside a frame of this width; it is also written in `public/index.html`. */
const MOST_WIDTH = 600

/** What the application is drawn in. It changes with the window. */
export const useFrame = () => {
  const { width, height } = useWindowDimensions()
  return { width: Math.min(width, MOST_WIDTH), height }
}
