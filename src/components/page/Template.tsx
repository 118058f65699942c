import { type PropsWithChildren, useState } from 'react'
import { RefreshControl, StyleSheet } from 'react-native'
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView'
import { useKeyboardShown } from '@/platform/keyboard/keyboard'
import { MovingView } from '@/platform/motion/motion'
import { sizes } from '@/theme/tokens'
import { Spacer } from '../layout/Spacer'
import { handlePadding, type TemplatePadding } from '../layout/spacing'
import { SafeArea } from './SafeArea'
import { ViewWithBackground } from './ViewWithBackground'

export type TemplateProps = PropsWithChildren<{
  padding?: TemplatePadding
  /** Pull-to-refresh needs it given as true. */
  scrollable?: boolean
  onRefresh?: () => Promise<unknown>
  /** Leaves out the room at the bottom. */
  fullscreen?: boolean
  animate?: boolean
  /** Milliseconds before the content fades in. */
  delay?: number
  /** False leaves out the room at the bottom of a frame that does not scroll. */
  spacer?: boolean
  testID?: string
}>

export const Template = ({
  children,
  padding,
  scrollable,
  onRefresh,
  fullscreen = false,
  animate = true,
  delay = 200,
  spacer,
  testID,
}: TemplateProps) => {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const isKeyboardShown = useKeyboardShown()
  const bottomRoom = fullscreen || isKeyboardShown ? 0 : sizes.fixBottomSpace
  const isScrolling = scrollable !== false || !!onRefresh

  const refresh = async (reload: () => Promise<unknown>) => {
    setIsRefreshing(true)
    await reload().catch(() => {})
    setIsRefreshing(false)
  }

  const content = (
    <MovingView motion={animate ? 'fadeIn' : undefined} delay={delay} style={[styles.content, handlePadding(padding)]}>
      {children}
      {(isScrolling || spacer !== false) && <Spacer height={bottomRoom} />}
    </MovingView>
  )

  return (
    <SafeArea style={styles.frame}>
      <ViewWithBackground>
        {isScrolling ? (
          <KeyboardAwareScrollView
            style={styles.scrolling}
            contentContainerStyle={styles.scrolling}
            keyboardShouldPersistTaps="handled"
            refreshControl={
              scrollable && onRefresh ? (
                <RefreshControl refreshing={isRefreshing} onRefresh={() => refresh(onRefresh)} />
              ) : undefined
            }
            testID={testID}
          >
            {content}
          </KeyboardAwareScrollView>
        ) : (
          content
        )}
      </ViewWithBackground>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  scrolling: { flexGrow: 1 },
  content: { flexGrow: 1, width: '100%', height: '100%' },
})
