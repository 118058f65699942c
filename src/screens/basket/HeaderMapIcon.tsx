import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconMapPin } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useNavigationHeaderIconColor } from '@/shop/header/HeaderLogo'
import { gap } from '@/theme/tokens'

export const HeaderMapIcon = ({ onPress }: { onPress: () => void }) => {
  const color = useNavigationHeaderIconColor()
  return (
    <Pressable onPress={onPress} style={styles.map} hitSlop={12} role="button" aria-label="Mapa">
      <Typography color={color}>Mapa</Typography>
      <IconMapPin size={20} color={color} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  map: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8, marginRight: gap.gap8 },
})
