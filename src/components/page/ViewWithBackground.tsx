import { View, type ViewProps } from 'react-native'
import { useColors } from '@/theme/useColors'

export const ViewWithBackground = ({ style, ...props }: ViewProps) => {
  const colors = useColors()
  return <View {...props} style={[{ flex: 1 }, style, { backgroundColor: colors['background-primary'] }]} />
}
