import type { ComponentType } from 'react'
import { View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconLeftArrow, type IconProps } from '@/components/icons/icons'
import { RoundBadge } from '@/components/notices/badges'
import { noop } from '@/core/presence'
import { colors } from '@/theme/tokens'
import { useNavigationHeaderIconColor } from './HeaderLogo'
import { headerButtonStyles as styles } from './headerStyles'

type HeaderIconProps = {
  onPress?: () => void
  icon?: ComponentType<IconProps>
  /** A count, or a sign such as "!", in a badge over the icon. */
  value?: number | string
  iconColor?: string
  isInPlimMag?: boolean
  /** What a screen reader says of the button. */
  label?: string
  testID?: string
}

export const HeaderIcon = ({
  onPress = noop,
  icon: Icon = IconLeftArrow,
  value,
  iconColor,
  isInPlimMag = false,
  label = 'Zpět',
  testID,
}: HeaderIconProps) => {
  const color = useNavigationHeaderIconColor(iconColor)

  return (
    <Pressable
      onPress={onPress}
      style={styles.container}
      hitSlop={10}
      role="button"
      aria-label={value ? `${label}, ${value}` : label}
      testID={testID}
    >
      <Icon size={20} color={isInPlimMag ? colors.white : color} />
      {value !== undefined && <RoundBadge count={value} />}
    </Pressable>
  )
}

/** Keeps the title centred where a header has no button. */
export const EmptyPlaceholderIcon = () => <View style={styles.container} />
