import { StyleSheet, View } from 'react-native'
import type { DisablePressViewProps } from './DisablePressView.types'

/** Keeps every press, also a screen reader's, from what it holds, such as a form that is being sent. */
export const DisablePressView = ({ children, isPressDisabled = true }: DisablePressViewProps) => (
  <View aria-hidden={isPressDisabled} onStartShouldSetResponderCapture={() => isPressDisabled} style={styles.fill}>
    {children}
  </View>
)

const styles = StyleSheet.create({ fill: { flex: 1 } })
