import type { PropsWithChildren } from 'react'
import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardProvider } from 'react-native-keyboard-controller'

/** What gestures and the keyboard need around the whole application. */
export const PhoneRoot = ({ children }: PropsWithChildren) => (
  <GestureHandlerRootView style={styles.root}>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
)

const styles = StyleSheet.create({ root: { flex: 1 } })
