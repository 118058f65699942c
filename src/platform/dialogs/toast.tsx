import { useEffect } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { useStatusBarHeight } from '../frame/statusBarHeight'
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
  const top = useStatusBarHeight()

  useEffect(() => {
    if (shown) {
      // An ordinary text would be broken off when the reader is moved to another page, as it is after saving.
      AccessibilityInfo.announceForAccessibilityWithOptions(shown.text, { queue: true, priority: 'high' })
    }
  }, [shown])

  return (
    shown && (
      <FullWindowOverlay key={shown.id} unstable_accessibilityContainerViewIsModal={false}>
        <View style={[styles.layer, { top }]} accessibilityElementsHidden>
          <ToastBubble text={shown.text} />
        </View>
      </FullWindowOverlay>
    )
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
