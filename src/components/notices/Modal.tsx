import { createContext, type PropsWithChildren, useRef, useState } from 'react'
import { KeyboardAvoidingView, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SystemModal } from '@/platform/dialogs/SystemModal'
import { dismissKeyboard, useKeyboardShown } from '@/platform/keyboard/keyboard'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconCross } from '../icons/icons'
import { SafeArea, TakenEdges } from '../page/SafeArea'
import { Typography } from '../texts/Typography'

/** The visibility of one dialog for the screen that owns it. */
export const useModal = (isOpenAtFirst = false) => {
  const [isVisible, setIsVisible] = useState(isOpenAtFirst)
  return { open: () => setIsVisible(true), isVisible, close: () => setIsVisible(false) }
}
export type ModalControl = ReturnType<typeof useModal>

/** An iPhone goes on drawing the content of a closed dialog until it has faded. */
export const IsInClosedModal = createContext(false)

export type ModalProps = PropsWithChildren<{
  isVisible: boolean
  /** Asks the owner to hide the dialog; it never hides itself. */
  close: () => void
  title?: string
  fullscreen?: boolean
  scrollable?: boolean
  scrollableZeroPadding?: boolean
  onShow?: () => void
  /** Runs once each time the dialog has been hidden. */
  onDismiss?: () => void
  /** A high header with the title in its middle, or one that is only as high as a title of one or two lines. */
  oneLineTitle?: boolean
}>

export const Modal = ({
  isVisible,
  close,
  title,
  children,
  fullscreen = false,
  scrollable = true,
  scrollableZeroPadding = false,
  onShow,
  onDismiss,
  oneLineTitle = true,
}: ModalProps) => {
  const themeColors = useColors()

  return (
    <SystemModal
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={isVisible}
      onRequestClose={close}
      onShow={onShow}
      onDismiss={onDismiss}
      aria-label={title}
    >
      <Backdrop close={close} />
      {/* A dialog covers the page's header and tabs. */}
      <TakenEdges value={NO_EDGES}>
        <KeyboardAvoidingView behavior="height" style={styles.window} pointerEvents="box-none">
          <SafeArea style={[styles.safeArea, fullscreen && styles.filling]} pointerEvents="box-none">
            <View
              {...onTouch(dismissKeyboard)}
              style={[
                styles.card,
                fullscreen && styles.filling,
                { backgroundColor: themeColors['background-primary'] },
              ]}
            >
              <ModalHeader title={title} close={close} oneLineTitle={oneLineTitle} />
              <ModalContent scrollable={scrollable} style={scrollableZeroPadding && styles.withoutInsets}>
                <IsInClosedModal value={!isVisible}>{children}</IsInClosedModal>
              </ModalContent>
            </View>
          </SafeArea>
        </KeyboardAvoidingView>
      </TakenEdges>
    </SystemModal>
  )
}

const NO_EDGES: [] = []

/** A first press outside the card only hides the keyboard. */
const Backdrop = ({ close }: Pick<ModalProps, 'close'>) => {
  const isKeyboardShown = useKeyboardShown()
  const press = useRef(close)
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      // Decided at the first touch: in a browser the field has lost the focus by the time the press ends.
      onPressIn={() => {
        press.current = isKeyboardShown ? dismissKeyboard : close
      }}
      // Not at the end of the touch: in a browser the click that follows would press what lies under the dialog.
      onPress={() => press.current()}
      style={styles.backdrop}
      testID="testIDModalBackdrop"
    />
  )
}

/** Takes the touches that no control handles. Unlike a pressable it is no stop for the keyboard or a screen reader. */
const onTouch = (handle?: () => void) => ({
  onStartShouldSetResponder: () => true,
  onResponderRelease: handle,
})

type ModalHeaderProps = Pick<ModalProps, 'title' | 'close' | 'oneLineTitle'>

export const ModalHeader = ({ title, close, oneLineTitle = true }: ModalHeaderProps) => {
  const themeColors = useColors()
  return (
    <View
      style={[
        styles.header,
        oneLineTitle ? [styles.oneLineHeader, !title && styles.bareHeader] : styles.twoLineHeader,
        { backgroundColor: themeColors['background-primary'] },
      ]}
    >
      <Typography h2 bold role="heading" numberOfLines={2} style={[styles.title, oneLineTitle && styles.middleTitle]}>
        {title}
      </Typography>
      <Pressable
        role="button"
        aria-label="Zavřít"
        onPress={close}
        style={[styles.close, oneLineTitle ? styles.middleClose : styles.topClose]}
        testID="testIDModalClose"
      >
        <IconCross size={20} color={themeColors['icon-primary']} />
      </Pressable>
    </View>
  )
}

type ModalContentProps = Pick<ModalProps, 'scrollable' | 'children'> & { style?: StyleProp<ViewStyle> }

export const ModalContent = ({ scrollable = true, children, style }: ModalContentProps) =>
  scrollable ? (
    <View {...onTouch()} style={styles.scrolling}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.insets, style]}
      >
        {children}
      </ScrollView>
    </View>
  ) : (
    <View {...onTouch()} style={[styles.fixed, style]}>
      {children}
    </View>
  )

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    opacity: 1,
    backgroundColor: 'rgba(0,0,0,0.7)',
    // A browser focuses the backdrop first, and would draw a frame around the whole screen.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  window: { flex: 1, justifyContent: 'flex-end' },
  safeArea: { flexShrink: 1, justifyContent: 'flex-end' },
  filling: { flex: 1 },
  card: {
    flexShrink: 1,
    margin: gap.gap12,
    borderRadius: border.radiusLarge,
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', paddingLeft: sizes.screenHorizontalPadding },
  oneLineHeader: { minHeight: 60, alignItems: 'center' },
  bareHeader: { minHeight: 40 },
  twoLineHeader: { marginTop: gap.gap12, marginBottom: 14 },
  title: { flex: 1 },
  middleTitle: { marginVertical: 6 },
  // Wider than the icon's own place of 40, so that a finger finds it; the icon's centre stays 28 from the edge.
  close: { width: 56, alignItems: 'center', borderRadius: border.radiusLarge },
  middleClose: { alignSelf: 'stretch', justifyContent: 'center' },
  topClose: { minHeight: 44, paddingTop: gap.gap8 },
  scrolling: { flexShrink: 1 },
  insets: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.screenHorizontalPadding },
  withoutInsets: { paddingHorizontal: 0, paddingBottom: 0 },
  fixed: { flexGrow: 1, flexShrink: 1 },
})
