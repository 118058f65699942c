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
  /** Names the control for a screen reader; without it the control has the row's title. */
  label?: string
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
  /** In a pressable row they hold no control of their own, since a button can't hold another: it belongs into `icon`. */
  children?: ReactNode
  disabled?: boolean
  /** What the control does when `icon` has no `onPress`. */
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
    style?: StyleProp<ViewStyle>
    testID?: string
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

const ListItemIconTitle = ({ title, subTitle, icon }: ListItemIconTitleOptions) => {
  const gray = useColors()['text-quinary']
  return (
    <View style={styles.iconTitle}>
      {icon && (
        <Circle backgroundColor={icon.backgroundColor}>
          <icon.Svg size={icon.size ?? 24} color={icon.color} />
        </Circle>
      )}
      <View style={styles.titles}>
        <Typography h3>{title}</Typography>
        {subTitle ? (
          <Typography caption color={gray}>
            {subTitle}
          </Typography>
        ) : null}
      </View>
    </View>
  )
}

type ControlProps = { icon: ListItemIconOptions; title?: string; onPress?: () => void }

/** The control at the row's right end. Without an action it is a picture. */
const Control = ({ icon, title, onPress }: ControlProps) => {
  const themeColors = useColors()
  const { type, Icon, color = 'icon-primary', text, marginRight, marginTop, paddingTop, paddingBottom } = icon
  const label = icon.label ?? title

  if (type !== 'icon') {
    return (
      <CheckBox
        checked={icon.checked}
        isRadio={type === 'radio'}
        onPress={onPress}
        label={label}
        testID="testIDListItemControl"
      />
    )
  }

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

  if (!onPress) {
    return <View style={style}>{content}</View>
  }
  return (
    <Pressable role="button" aria-label={label} hitSlop={12} onPress={onPress} style={style}>
      {content}
    </Pressable>
  )
}

/** The slots of a row from left to right; each is drawn only when its part of the data is given. */
const Slots = ({ iconTitle, image, biggerImage, SvgComponent, children }: InnerListItemProps) => {
  const themeColors = useColors()
  return (
    <>
      {image && <Image source={image} resizeMode="contain" style={biggerImage ? styles.biggerImage : styles.image} />}
      {SvgComponent && (
        <Circle backgroundColor={themeColors['background-primary']}>
          <SvgComponent size={26} color={themeColors['icon-primary']} />
        </Circle>
      )}
      {iconTitle && <ListItemIconTitle {...iconTitle} />}
      {children}
    </>
  )
}

/** The inside of a `ListItem`: its slots, with its control at the right end. */
export const InnerListItem = ({ icon, onInnerPress, ...slots }: InnerListItemProps) => (
  <View style={[styles.inner, slots.disabled && styles.disabled]}>
    <Slots {...slots} />
    {icon && <Control icon={icon} title={slots.iconTitle?.title} onPress={icon.onPress ?? onInnerPress} />}
  </View>
)

/** What the row is for a screen reader and the keyboard. */
const getRowRole = (icon: ListItemIconOptions | undefined, press: () => void) =>
  !icon || icon.type === 'icon'
    ? ({ role: 'button' } as const)
    : ({ role: icon.type, 'aria-checked': icon.checked ?? false, ...choiceKeys(press) } as const)

/** The generic row of lists and settings pages. */
export const ListItem = ({ onPress, onInnerPress, style, testID, ...props }: ListItemProps) => {
  const { disabled = false, icon, ...slots } = props
  const themeColors = useColors()
  const rowStyle = [
    styles.row,
    generateContainerStyle(props),
    style,
    {
      // The ground of disabled inputs would stand out from the dark theme as if the row was chosen.
      backgroundColor: themeColors[disabled ? 'background-pickupPointsCard-disabled' : 'background-primary'],
      borderColor: themeColors[disabled ? 'border-tertiary' : onPress ? 'border-quaternary' : 'border-listItem'],
    },
  ]

  if (!onPress) {
    return (
      <View style={rowStyle}>
        <InnerListItem {...props} onInnerPress={onInnerPress} />
      </View>
    )
  }

  const pressControl = icon?.onPress ?? (disabled ? undefined : onInnerPress)
  const row = { disabled, onPress, testID, style: rowStyle }
  if (!icon || !pressControl) {
    return (
      <Pressable {...row} {...getRowRole(icon, onPress)}>
        <InnerListItem {...props} />
      </Pressable>
    )
  }
  return (
    // A screen reader takes a control as one thing with all that it holds. So the row itself is none here:
    // its content and the control at its end are two that stand side by side.
    <Pressable {...row} accessible={false} tabIndex={-1}>
      <Pressable
        role="button"
        disabled={disabled}
        onPress={onPress}
        style={[styles.inner, disabled && styles.disabled]}
      >
        <Slots {...slots} />
      </Pressable>
      <Control icon={icon} title={slots.iconTitle?.title} onPress={pressControl} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', minHeight: 50 },
  inner: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  disabled: { opacity: 0.6 },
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
  iconTitle: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', paddingRight: gap.gap12 },
  // Keeps a title of several lines off the row's borders; one with a subtitle still fits the row's height.
  titles: { flexShrink: 1, paddingVertical: 5 },
  icon: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5 },
  counter: { marginRight: gap.gap12 },
})
