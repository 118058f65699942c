import { useNavigation } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { Image, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconLeftArrow, type IconProps } from '@/components/icons/icons'
import { IconWhiteRyxLogo, Logo } from '@/components/icons/logos'
import { ImageWithLoader, type ImageWithLoaderSource } from '@/components/pictures/ImageWithLoader'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useIsNarrow } from '@/platform/frame/frame'
import { colors } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'
import { headerLogoStyles as styles, useWidthBesideTools } from './headerStyles'

type LogoPictureProps = {
  image?: { source: ImageWithLoaderSource }
  Icon?: ComponentType<IconProps>
  iconColor?: string
  /** The magazine keeps its own logo during a Black Friday event. */
  isInPlim?: boolean
}

type HeaderLogoProps = LogoPictureProps & {
  onPress?: () => void
  isBackButtonVisible?: boolean
  isLogoLeft?: boolean
}

/** A given colour stays in the dark theme. During a Black Friday event the header is black, and all icons are white. */
export const useNavigationHeaderIconColor = (color?: string) => {
  const isBlackFriday = useIsBlackFridayActive()
  const theme = useTheme()
  if (isBlackFriday) return colors.white
  return color ?? (theme === 'DARK' ? colors.white : colors.black)
}

export const useNavigationHeaderLogo = (Icon?: ComponentType<IconProps>) => {
  const theme = useTheme()
  return Icon ?? (theme === 'DARK' ? IconWhiteRyxLogo : Logo)
}

const LogoPicture = ({ image, Icon, iconColor = colors.black, isInPlim = false }: LogoPictureProps) => {
  const isBlackFriday = useIsBlackFridayActive()
  const LogoIcon = useNavigationHeaderLogo(Icon)
  const color = useNavigationHeaderIconColor(iconColor)
  const isNarrow = useIsNarrow()

  if (image) return <ImageWithLoader source={image.source} width={150} height={22} />
  if (isBlackFriday && !isInPlim) {
    return (
      <View style={styles.blackFriday}>
        <IconWhiteRyxLogo />
        {!isNarrow && (
          <Image
            source={require('../../../assets/img/bfLogo.png')}
            style={styles.blackFridayPicture}
            resizeMode="contain"
          />
        )}
      </View>
    )
  }
  return <LogoIcon size={90} color={color} />
}

export const HeaderLogo = ({ onPress, isBackButtonVisible, isLogoLeft, ...picture }: HeaderLogoProps) => {
  const navigation = useNavigation()
  const backColor = useNavigationHeaderIconColor(useColors()['icon-tertiary'])
  const besideTools = useWidthBesideTools()
  const goHome = () => navigation.navigate('Home')

  return (
    <View style={isLogoLeft ? [styles.leftLogoContainer, besideTools] : styles.container}>
      {isBackButtonVisible && (
        <Pressable
          onPress={navigation.goBack}
          style={styles.backButton}
          hitSlop={12}
          accessibilityRole="button"
          accessibilityLabel="Zpět"
          testID="testIDheaderGoBackButton"
        >
          <IconLeftArrow size={20} color={backColor} />
        </Pressable>
      )}
      <Pressable
        onPress={onPress ?? goHome}
        style={isLogoLeft && styles.leftLogo}
        hitSlop={12}
        accessibilityRole="button"
        accessibilityLabel={picture.isInPlim ? 'Magazín' : 'Domů'}
        testID="testIDHeaderLOGO"
      >
        <LogoPicture {...picture} />
      </Pressable>
    </View>
  )
}

export const HeaderLogoNoPressable = (picture: LogoPictureProps) => (
  <View style={styles.container}>
    <LogoPicture {...picture} />
  </View>
)
