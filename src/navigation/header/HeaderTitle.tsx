import { useNavigation } from '@react-navigation/native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { headerTitleStyles as styles } from '@/shop/header/headerStyles'
import { colors } from '@/theme/tokens'

const PAGE_TITLE = { role: 'heading', 'aria-level': 1 } as const

export const HeaderTitle = ({ title, color, onPress }: { title: string; color?: string; onPress?: () => void }) => {
  const navigation = useNavigation()
  const isBlackFriday = useIsBlackFridayActive()
  const goHome = () => navigation.navigate('RootTabNavigator', { screen: 'HomeTab', params: { screen: 'Home' } })

  return (
    <Pressable onPress={onPress ?? goHome} hitSlop={10} {...PAGE_TITLE}>
      <Typography
        bold
        numberOfLines={1}
        ellipsizeMode="tail"
        style={styles.title}
        color={isBlackFriday ? colors.white : color}
      >
        {title}
      </Typography>
    </Pressable>
  )
}
