import { View } from 'react-native'
import { colors } from '@/theme/tokens'

export const SPACER_HEIGHT = 20

type SpacerProps = { height?: number; withTopBorder?: boolean; mini?: boolean; fullHeight?: boolean }

export const Spacer = ({ height, withTopBorder, mini, fullHeight }: SpacerProps) => (
  <View
    style={[
      { height: height ?? (mini ? SPACER_HEIGHT / 2 : SPACER_HEIGHT) },
      withTopBorder && { width: '100%', borderTopWidth: 1, borderTopColor: colors.grayLighten4 },
      fullHeight && { flex: 1, height: '100%' },
    ]}
  />
)
