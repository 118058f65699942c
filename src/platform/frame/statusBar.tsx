import { useIsFocused } from '@react-navigation/native'
import { StatusBar } from 'expo-status-bar'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { create } from 'zustand'
import { useStatusBarHeight } from './statusBarHeight'

/** `style` is the colour of the bar's own texts and icons. */
type Look = { style: 'light' | 'dark'; backgroundColor: string }

/** What the screen in front asks for. */
const useScreenLook = create<{ look?: Look }>(() => ({}))

/** Gives the bar another look for as long as the screen is looked at. */
export const useScreenStatusBar = (style: Look['style'], backgroundColor: string) => {
  const isFocused = useIsFocused()

  useEffect(() => {
    if (!isFocused) return
    const look = { style, backgroundColor }
    useScreenLook.setState({ look })
    // The next screen may have set its own already.
    return () => useScreenLook.setState((current) => (current.look === look ? { look: undefined } : current))
  }, [isFocused, style, backgroundColor])
}

/** Light texts in the bar, while something black covers the screen. Afterwards the screen's own look is back. */
export const LightStatusBar = () => <StatusBar style="light" />

/** The look for all screens that ask for no other. */
export const SystemStatusBar = (ownLook: Look) => {
  const { style, backgroundColor } = useScreenLook().look ?? ownLook
  const height = useStatusBarHeight()
  return (
    <>
      <StatusBar style={style} />
      {/* The systems draw the bar transparent, so its ground is ours. */}
      <View style={[styles.ground, { height, backgroundColor }]} testID="testIDStatusBar" />
    </>
  )
}

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    pointerEvents: 'none',
  },
})
