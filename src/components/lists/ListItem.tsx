import type { ComponentType, PropsWithChildren, ReactNode } from 'react'
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import type { ColorToken } from '@/theme/colorTokens'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconDownArrow, IconExternal, type IconProps, IconRightArrow } from '../icons/icons'
import { CheckBox } from '../inputs/CheckBox'
import { Badge } from '../notices/badges'
import { Typography } from '../texts/Typography'

/** The control at a row's right end. */
export type ListItemIconOptions = {
  type: 'icon' | 'checkbox' | 'radio'
  checked?: boolean
  /** The control's own action; without it the control does what the row does. */
  onPress?: () => void
  Icon?: ComponentType<IconProps>
  color?: ColorToken
  /** A counter drawn before the icon. */
  text?: string | number
  marginRight?: number
  marginTop?: number
  paddingTop?: number
  /** Anything but 0 draws the icon smaller. */
  paddingBottom?: number
}

export const RIGHT_ARROW_ICON: ListItemIconOptions = {
  type: 'icon',
  Icon: IconRightArrow,
  color: 'icon-primary',
  marginRight: 0,
}
export const GRAY_RIGHT_ARROW_ICON: ListItemIconOptions = { ...RIGHT_ARROW_ICON, color: 'icon-secondary' }
export const GRAY_DOWN_ARROW_ICON: ListItemIconOptions = { ...GRAY_RIGHT_ARROW_ICON, Icon: IconDownArrow }
export const EXTERNAL_ICON: ListItemIconOptions = {
  ...RIGHT_ARROW_ICON,
  Icon: IconExternal,
  paddingBottom: 13,
}

export type ListItemIconTitleOptions = {
  title: string
  subTitle?: string
  icon?: { Svg: ComponentType<IconProps>; color: string; backgroundColor: string; size?: number }
}

export type InnerListItemProps = {
  icon?: ListItemIconOptions
  iconTitle?: ListItemIconTitleOptions
  image?: ImageSourcePropType
  biggerImage?: boolean
  SvgComponent?: ComponentType<IconProps>
  children?: ReactNode
  disabled?: boolean
  /** What the control does that has no action of its own. */
  onInnerPress?: () => void
}

type SpacingFlags = {
  bordered?: boolean
  bottomBorder?: boolean
  withLeftMargin?: boolean
  withRightPadding?: boolean
  withMarginBottom?: boolean
  withVerticalPadding?: boolean
  withHorizontalPadding?: boolean
}

export type ListItemProps = InnerListItemProps &
  SpacingFlags & {
    /** Makes the whole row pressable. */
    onPress?: () => void
    /** For a row whose children hold no control of their own. */
    role?: 'button'
    style?: StyleProp<ViewStyle>
    testId?: string
  }

export const generateContainerStyle = ({
  bordered,
  bottomBorder,
  withLeftMargin = true,
  withRightPadding,
  withMarginBottom,
  withVerticalPadding,
  withHorizontalPadding,
}: SpacingFlags): ViewStyle => ({
  borderWidth: bordered ? 1 : 0,
  borderBottomWidth: bordered || bottomBorder ? 1 : 0,
  borderRadius: bordered && !bottomBorder ? sizes.radius : 0,
  marginBottom: withMarginBottom ? 10 : 0,
  marginLeft: withLeftMargin ? sizes.base : 0,
  paddingVertical: withVerticalPadding ? gap.gap12 : 0,
  paddingHorizontal: withHorizontalPadding ? sizes.base : 0,
  paddingRight: withRightPadding || withHorizontalPadding ? sizes.base : 0,
})

const Circle = ({ backgroundColor, children }: PropsWithChildren<{ backgroundColor: string }>) => (
  <View style={[styles.circle, { backgroundColor }]}>{children}</View>
)

const ListItemIconTitle = ({ title, subTitle, icon, disabled }: ListItemIconTitleOptions & { disabled?: boolean }) => {
  const gray = useColors()['text-quinary']
  return (
    <View style={styles.iconTitle}>
      {icon && (
        <Circle backgroundColor={icon.backgroundColor}>
          <icon.Svg size={icon.size ?? 24} color={icon.color} />
        </Circle>
      )}
      <View style={styles.titles}>
        <Typography h3 color={disabled ? gray : undefined}>
          {title}
        </Typography>
        {subTitle ? (
          <Typography caption color={gray}>
            {subTitle}
          </Typography>
        ) : null}
      </View>
    </View>
  )
}

type ListItemIconProps = { icon: ListItemIconOptions; label?: string; onPress?: () => void }

const ListItemIcon = ({ icon, label, onPress }: ListItemIconProps) => {
  const themeColors = useColors()
  const { Icon, color = 'icon-primary', text, marginRight, marginTop, paddingTop, paddingBottom } = icon
  const content = (
    <>
      {text !== undefined && text !== '' && (
        <Badge
          bold
          style={styles.counter}
          badge={{
            text,
            color: {
              text: themeColors['text-primary'],
              background: themeColors['background-badge-primary'],
              border: themeColors['border-badge-primary'],
            },
          }}
        />
      )}
      {Icon && <Icon size={paddingBottom ? 16 : 20} color={themeColors[color]} />}
    </>
  )
  const style = [styles.icon, { marginRight, marginTop, paddingTop }]

  if (!onPress) return <View style={style}>{content}</View>
  return (
    <Pressable role="button" aria-label={label} hitSlop={12} onPress={onPress} style={style}>
      {content}
    </Pressable>
  )
}

/** The slots of a row from left to right; each is drawn only when its part of the data is given. */
export const InnerListItem = ({
  icon,
  iconTitle,
  image,
  biggerImage,
  SvgComponent,
  children,
  disabled,
  onInnerPress,
}: InnerListItemProps) => {
  const themeColors = useColors()
  const pressControl = icon?.onPress ?? onInnerPress

  return (
    <View style={styles.inner}>
      {image && <Image source={image} resizeMode="contain" style={biggerImage ? styles.biggerImage : styles.image} />}
      {SvgComponent && (
        <Circle backgroundColor={themeColors['background-primary']}>
          <SvgComponent size={26} color={themeColors['icon-primary']} />
        </Circle>
      )}
      {iconTitle && <ListItemIconTitle {...iconTitle} disabled={disabled} />}
      {children}
      {icon?.type === 'icon' && <ListItemIcon icon={icon} label={iconTitle?.title} onPress={pressControl} />}
      {icon && icon.type !== 'icon' && (
        <CheckBox
          checked={icon.checked}
          isRadio={icon.type === 'radio'}
          onPress={pressControl}
          label={iconTitle?.title}
          testID="testIDListItemControl"
        />
      )}
    </View>
  )
}

/** What the row is for a screen reader and the keyboard. */
const getRowRole = ({ icon, children, onInnerPress }: InnerListItemProps, press: () => void) => {
  // A button can't hold another one in a browser's page.
  if (children || icon?.onPress || onInnerPress) return {}
  if (!icon || icon.type === 'icon') return { role: 'button' } as const
  return { role: icon.type, 'aria-checked': icon.checked ?? false, ...choiceKeys(press) } as const
}

/** The generic row of lists and settings pages. */
export const ListItem = ({ onPress, onInnerPress, role, style, testId, ...props }: ListItemProps) => {
  const { disabled = false } = props
  const themeColors = useColors()
  const rowStyle = (borderColor: ColorToken) => [
    styles.row,
    generateContainerStyle(props),
    style,
    {
      backgroundColor: themeColors[disabled ? 'form-input-background-disabled' : 'background-primary'],
      borderColor: themeColors[disabled ? 'border-tertiary' : borderColor],
    },
  ]

  if (!onPress) {
    return (
      <View style={rowStyle('border-listItem')}>
        <InnerListItem {...props} onInnerPress={onInnerPress} />
      </View>
    )
  }
  return (
    <Pressable
      {...(role ? { role } : getRowRole({ ...props, onInnerPress }, onPress))}
      disabled={disabled}
      onPress={onPress}
      testID={testId}
      style={rowStyle('border-quaternary')}
    >
      <InnerListItem {...props} onInnerPress={disabled ? undefined : onInnerPress} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', minHeight: 50 },
  inner: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  image: { width: 40, height: 40, marginRight: 15 },
  biggerImage: { width: 55, height: 55, marginRight: 10 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    marginRight: gap.gap12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  iconTitle: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  titles: { flexShrink: 1 },
  icon: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5 },
  counter: { marginRight: gap.gap12 },
})
