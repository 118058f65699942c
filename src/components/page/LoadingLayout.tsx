import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { announce } from '@/platform/dialogs/announce'
import { useFrame } from '@/platform/frame/frame'
import { FadingView } from '@/platform/motion/motion'
import { LateAnimation } from '../pictures/LateAnimation'
import { Typography } from '../texts/Typography'
import { ViewWithBackground } from './ViewWithBackground'

const FIRST_DELAY = 1000
const LATER_DELAY = 500

type LayoutProps = PropsWithChildren<{
  isDone: boolean
  /** How long the page stays blank before the animation: true 1000 ms, false 500 ms. */
  hasDelay?: boolean
  /** False shows the loaded page at once, without fading it in. */
  animate?: boolean
  testID?: string
}>

/** Shows the page once its data is there, and until then a blank page that turns into the loading animation. */
export const Layout = ({ isDone, children, hasDelay, animate = true, testID }: LayoutProps) => {
  const [isFirstLoad, setIsFirstLoad] = useState(true)
  if (isDone && isFirstLoad) {
    setIsFirstLoad(false)
  }
  const page = animate ? <LoadedLayout>{children}</LoadedLayout> : children

  return (
    <ViewWithBackground testID={testID}>
      {isDone ? page : <LoadingLayout hasDelay={hasDelay ?? isFirstLoad} />}
    </ViewWithBackground>
  )
}

export const LoadedLayout = ({ children }: PropsWithChildren) => <FadingView style={styles.fill}>{children}</FadingView>

export const LoadingLayout = ({ hasDelay }: { hasDelay: boolean }) => {
  const [isShown, setIsShown] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), hasDelay ? FIRST_DELAY : LATER_DELAY)
    return () => clearTimeout(timer)
  }, [hasDelay])

  return (
    isShown && (
      <FadingView style={styles.fill}>
        <LoadingAnimationContent />
      </FadingView>
    )
  )
}

const LOADING = 'Načítání...'

export const LoadingAnimationContent = () => {
  const { width } = useFrame()
  useEffect(() => announce(LOADING), [])

  return (
    <ViewWithBackground style={styles.content}>
      <View style={{ height: width / 2.5, aspectRatio: 1, top: width / 5, marginTop: -width / 3.5 }}>
        <LateAnimation source={require('../../../assets/animations/loading.json')} loop style={styles.fill} />
      </View>
      <View role="status">
        <Typography gray marginTop={25}>
          {LOADING}
        </Typography>
      </View>
    </ViewWithBackground>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { alignItems: 'center', justifyContent: 'center' },
})
