import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentType, ReactElement } from 'react'
import { StyleSheet, type ViewProps } from 'react-native'
import type { AlphaMaskProps } from './AlphaMask.types'

// The package's own types do not fit React 19.
const Mask = MaskedView as ComponentType<ViewProps & { maskElement: ReactElement }>

export const AlphaMask = ({ stops, style, children }: AlphaMaskProps) => {
  const [first, second, ...others] = stops
  if (!first || !second) return children
  const getColor = ({ opacity }: typeof first) => `rgba(255,255,255,${opacity})`

  return (
    <Mask
      style={style}
      maskElement={
        <LinearGradient
          colors={[getColor(first), getColor(second), ...others.map(getColor)]}
          locations={[first.at, second.at, ...others.map(({ at }) => at)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      }
    >
      {children}
    </Mask>
  )
}
