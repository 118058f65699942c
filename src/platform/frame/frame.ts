import { useWindowDimensions } from 'react-native'

/** What the application is drawn in. It changes when the phone is turned. */
export const useFrame = () => {
  const { width, height } = useWindowDimensions()
  return { width, height }
}
