import { useContext } from 'react'
import { View, type ViewProps } from 'react-native'
import { SafeAreaInsetsContext, SafeAreaView } from 'react-native-safe-area-context'

/** Keeps its content clear of notches. An error page may have to be drawn before the provider of the insets stands. */
export const SafeArea = (props: ViewProps) =>
  useContext(SafeAreaInsetsContext) ? <SafeAreaView {...props} /> : <View {...props} />
