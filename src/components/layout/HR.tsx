import { View } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { useColors } from '@/theme/useColors'

export type HRProps = {
  /** Stretches across the parent instead of the whole screen. */
  maxStretch?: boolean
  marginTop?: number
  marginBottom?: number
  isInRyxClub?: boolean
}

export const HR = ({
  maxStretch = false,
  marginTop,
  marginBottom = maxStretch ? 2 : undefined,
  isInRyxClub = false,
}: HRProps) => {
  const { width } = useFrame()
  const backgroundColor = useColors()[isInRyxClub ? 'background-hr-ryx-club' : 'background-hr']
  return <View style={{ height: 1, width: maxStretch ? undefined : width, marginTop, marginBottom, backgroundColor }} />
}
