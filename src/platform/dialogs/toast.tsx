import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardState } from 'react-native-keyboard-controller'
import { FullWindowOverlay } from 'react-native-screens'
import { announce } from './announce'
import { ToastBubble } from './ToastBubble'
import type { Toast } from './toast.types'
import { dropToasts, enqueueToast, useShownToast } from './toastQueue'

export const toast: Toast = { show: enqueueToast, drop: dropToasts }

/**
 * iOS has no toast of its own. Each one gets a new overlay, because only that lies above a dialog opened before, from
 * which many failures are reported. VoiceOver says the text without leaving its place, and reads on below.
 */
export const ToastHost = () => {
  const shown = useShownToast()
  // The keyboard lies above every overlay.
  const bottom = useKeyboardState(({ height }) => height)

  useEffect(() => {
    if (shown) {
      announce(shown.text, 'high')
    }
  }, [shown])

  return (
    shown && (
      <FullWindowOverlay key={shown.id} unstable_accessibilityContainerViewIsModal={false}>
        <View style={[styles.layer, { bottom }]} accessibilityElementsHidden>
          <ToastBubble text={shown.text} />
        </View>
      </FullWindowOverlay>
    )
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
