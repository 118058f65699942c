import { useNavigation } from '@react-navigation/native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useFrame } from '@/platform/frame/frame'
import { useHeading } from '@/platform/views/reader'
import { headerTitleStyles as styles } from '@/shop/header/headerStyles'
import { colors, sizes } from '@/theme/tokens'

/** A long title is written a little smaller before it is cut. */
const useTitleSize = (title: string) => {
  const room = useFrame().width - 2 * ROOM_OF_ICONS
  return Math.min(sizes.header, Math.max(sizes.caption, room / (title.length * WIDTH_OF_LETTER)))
}
const ROOM_OF_ICONS = 64
const WIDTH_OF_LETTER = 0.56

const PAGE_TITLE = { role: 'heading', 'aria-level': 1 } as const

export const HeaderTitle = ({ title, color, onPress }: { title: string; color?: string; onPress?: () => void }) => {
  const navigation = useNavigation()
  const isBlackFriday = useIsBlackFridayActive()
  const goHome = () => navigation.navigate('Home')

  return (
    <Pressable ref={useHeading()} onPress={onPress ?? goHome} hitSlop={10} {...PAGE_TITLE}>
      <Typography
        bold
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[styles.title, { fontSize: useTitleSize(title) }]}
        color={isBlackFriday ? colors.white : color}
      >
        {title}
      </Typography>
    </Pressable>
  )
}
