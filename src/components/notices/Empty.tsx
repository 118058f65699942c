import { useNavigation } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { gap } from '@/theme/tokens'
import { useTheme } from '@/theme/useColors'
import { Button } from '../buttons/Button'
import type { IconProps } from '../icons/icons'
import { EmptyBasketDark, EmptyBasketLight, EmptyStateDark, EmptyStateLight } from '../icons/pictures'
import { Spacer } from '../layout/Spacer'
import { Template, type TemplateProps } from '../page/Template'
import { usePictureSize } from '../pictures/usePictureSize'
import { Typography } from '../texts/Typography'

export const EmptyIcon = ({ size }: IconProps) => {
  const Picture = useTheme() === 'DARK' ? EmptyStateDark : EmptyStateLight
  return <Picture size={size} />
}

export const EmptyBasketIcon = ({ size }: IconProps) => {
  const Picture = useTheme() === 'DARK' ? EmptyBasketDark : EmptyBasketLight
  return <Picture size={size} />
}

export type EmptyAction = 'back' | 'home' | 'none' | { title: string; onPress: () => void }

type ActionButtonProps = {
  action: EmptyAction
  /** Text of the "home" button. */
  buttonTitle?: string
}

const HomeButton = ({ title }: { title: string }) => {
  const navigation = useNavigation()
  const goHome = () => navigation.navigate('Home')
  return <Button onPress={goHome}>{title}</Button>
}

const BackButton = () => {
  const navigation = useNavigation()
  return <Button onPress={() => navigation.goBack()}>Vrátit se zpět</Button>
}

export const ActionButton = ({ action, buttonTitle }: ActionButtonProps) => {
  if (action === 'none') {
    return <Spacer />
  }
  if (action === 'back') {
    return <BackButton />
  }
  if (action === 'home') {
    return <HomeButton title={buttonTitle || 'Začněte nakupovat'} />
  }
  return <Button onPress={action.onPress}>{action.title}</Button>
}

export type EmptyProps = Pick<TemplateProps, 'padding' | 'fullscreen'> & {
  title: string
  subtitle?: string
  icon?: ComponentType<IconProps>
  action?: EmptyAction
  buttonTitle?: string
  contentStyle?: StyleProp<ViewStyle>
}

/** What a screen or list shows when it has nothing to show: a picture, a text and the way on. */
export const Empty = ({
  title,
  subtitle,
  icon: Picture = EmptyIcon,
  action = 'none',
  buttonTitle,
  padding = true,
  fullscreen = true,
  contentStyle,
}: EmptyProps) => (
  <Template padding={padding} fullscreen={fullscreen}>
    <View style={[styles.content, contentStyle]}>
      <Picture size={usePictureSize()} />
      <Typography h2 center marginTop={gap.gap32} marginBottom={gap.gap8}>
        {title}
      </Typography>
      {subtitle ? (
        <Typography h3 center marginTop={gap.gap8} marginBottom={gap.gap24}>
          {subtitle}
        </Typography>
      ) : (
        <Spacer height={30} />
      )}
      <ActionButton action={action} buttonTitle={buttonTitle} />
    </View>
  </Template>
)

const styles = StyleSheet.create({ content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' } })
