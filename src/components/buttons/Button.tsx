import { Children, type ComponentType, type ReactNode, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { noop } from '@/core/presence'
import { type ColorTable, DARK_COLORS, LIGHT_COLORS } from '@/theme/colorTokens'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { IconCheckFull, type IconProps } from '../icons/icons'
import { Typography } from '../texts/Typography'
import { Pressable } from './Pressable'

export const ButtonStatus = {
  PRIMARY: 'PRIMARY',
  SECONDARY: 'SECONDARY',
  OUTLINED: 'OUTLINED',
  PLIMMAG: 'PLIMMAG',
  BANNER_OUTLINED: 'BANNER_OUTLINED',
  PLIMMAG_OUTLINED: 'PLIMMAG_OUTLINED',
} as const
export type ButtonStatus = keyof typeof ButtonStatus

export const ButtonVariant = {
  NORMAL: 'NORMAL',
  DISABLED: 'DISABLED',
  SUCCESS: 'SUCCESS',
  LOADING: 'LOADING',
  PRESSED: 'PRESSED',
} as const
export type ButtonVariant = keyof typeof ButtonVariant

export type ButtonProps = {
  /** A text gets the look of a button label, anything else is drawn as it is. */
  children?: ReactNode
  IconComponent?: ComponentType<IconProps>
  style?: StyleProp<ViewStyle>
  onPress?: () => void
  status?: ButtonStatus
  variant?: ButtonVariant
  /** Whether a button that shows its success can still be pressed. */
  enabledSuccessPressed?: boolean
  testID?: string
  /** Whether touching changes the shown state. */
  shouldResetVariant?: boolean
  'aria-label'?: string
}

export const getVariant = (isLoading: boolean, isDisabled: boolean): ButtonVariant =>
  isLoading ? ButtonVariant.LOADING : isDisabled ? ButtonVariant.DISABLED : ButtonVariant.NORMAL

export const basicStyles = StyleSheet.create({
  button: {
    // The pressed colours already answer a touch, so the button must not fade as well.
    opacity: 1,
    minHeight: 40,
    borderRadius: sizes.borderRadius,
    justifyContent: 'center',
    paddingHorizontal: gap.gap16,
    paddingVertical: gap.gap8,
  },
})

type LookStyle = Pick<ViewStyle, 'backgroundColor' | 'borderWidth' | 'borderColor' | 'opacity'>
type Looks = Record<ButtonStatus, LookStyle>

const outline = (backgroundColor: string, borderColor: string): LookStyle => ({
  backgroundColor,
  borderColor,
  borderWidth: 1,
})

export const normalStyles = (status: ButtonStatus, table: ColorTable) =>
  ({
    PRIMARY: { backgroundColor: colors.red },
    SECONDARY: { backgroundColor: colors.navy },
    OUTLINED: outline(table['background-button-outline'], table['border-button-outlined']),
    PLIMMAG: { backgroundColor: colors.redDarken2 },
    PLIMMAG_OUTLINED: outline(table['background-button-outline'], colors.redDarken2),
    BANNER_OUTLINED: {},
  })[status]

export const loadingStyles = (status: ButtonStatus, table: ColorTable) =>
  status === ButtonStatus.PLIMMAG_OUTLINED ? outline(colors.white, colors.redDarken2) : normalStyles(status, table)

export const disabledStyles = (status: ButtonStatus, table: ColorTable) =>
  ({
    PRIMARY: { backgroundColor: table['background-button-disabled'], opacity: 0.5 },
    SECONDARY: { backgroundColor: colors.disabledNavy },
    OUTLINED: outline(colors.white, colors.disabledNavy),
    // In the dark theme the full colour would stand out more than a button that can be pressed.
    PLIMMAG: { backgroundColor: table['background-button-disabled'], opacity: table === DARK_COLORS ? 0.5 : 1 },
    PLIMMAG_OUTLINED: outline(colors.white, colors.disabledRed),
    BANNER_OUTLINED: {},
  })[status]

export const SUCCESS_STYLES: Looks = {
  PRIMARY: { backgroundColor: colors.greenDarken1 },
  SECONDARY: { backgroundColor: colors.greenDarken1 },
  OUTLINED: outline(colors.white, colors.greenDarken1),
  PLIMMAG: { backgroundColor: colors.greenDarken1 },
  PLIMMAG_OUTLINED: outline(colors.white, colors.greenDarken1),
  BANNER_OUTLINED: {},
}

// The outlined looks keep a line in the colour of the fill, so that the button does not shrink under the finger.
export const PRESSED_STYLES: Looks = {
  PRIMARY: { backgroundColor: colors.pressedRed },
  SECONDARY: { backgroundColor: colors.pressedNavy },
  OUTLINED: outline(colors.pressedNavy, colors.pressedNavy),
  PLIMMAG: { backgroundColor: colors.pressedRed },
  PLIMMAG_OUTLINED: outline(colors.pressedRed, colors.pressedRed),
  BANNER_OUTLINED: {},
}

export const getVariantStatusStyle = (
  variant: ButtonVariant = ButtonVariant.NORMAL,
  status: ButtonStatus = ButtonStatus.PRIMARY,
  table: ColorTable = LIGHT_COLORS,
): LookStyle =>
  ({
    NORMAL: normalStyles(status, table),
    LOADING: loadingStyles(status, table),
    DISABLED: disabledStyles(status, table),
    SUCCESS: SUCCESS_STYLES[status],
    PRESSED: PRESSED_STYLES[status],
  })[variant]

/** The colour of an outlined button's label, spinner and tick; a filled button has them in white. */
const getOutlinedColor = (variant: ButtonVariant, own: string, disabled: string) =>
  ({
    NORMAL: own,
    LOADING: own,
    DISABLED: disabled,
    SUCCESS: colors.greenDarken1,
    PRESSED: colors.white,
  })[variant]

const getContentColor = (variant: ButtonVariant, status: ButtonStatus, table: ColorTable) => {
  if (status === ButtonStatus.BANNER_OUTLINED) {
    return table['text-homepage-carousel-small-button']
  }
  if (status === ButtonStatus.OUTLINED) {
    return getOutlinedColor(variant, table['text-button-outlined'], colors.disabledNavy)
  }
  if (status === ButtonStatus.PLIMMAG_OUTLINED) {
    return getOutlinedColor(variant, table['text-plimMag'], colors.disabledRed)
  }
  return colors.white
}

const isText = (children: ReactNode) => Children.toArray(children).every((child) => typeof child !== 'object')

export const createInstanceChildren = (
  table: ColorTable,
  children: ReactNode,
  variant: ButtonVariant,
  status: ButtonStatus,
  IconComponent?: ButtonProps['IconComponent'],
) => {
  const color = getContentColor(variant, status, table)
  const isIconShown = IconComponent && variant !== ButtonVariant.LOADING && variant !== ButtonVariant.SUCCESS
  return (
    <View style={styles.content}>
      {variant === ButtonVariant.LOADING && (
        <ActivityIndicator aria-hidden size="small" color={color} style={styles.sign} />
      )}
      {variant === ButtonVariant.SUCCESS && (
        <View style={styles.sign}>
          <IconCheckFull size={16} color={color} />
        </View>
      )}
      {isIconShown && (
        <View style={styles.sign}>
          <IconComponent size={16} color={color} />
        </View>
      )}
      {isText(children) ? (
        <Typography center semibold color={color} style={styles.label}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </View>
  )
}

export const Button = ({
  children,
  IconComponent,
  style,
  onPress = noop,
  status = ButtonStatus.PRIMARY,
  variant = ButtonVariant.NORMAL,
  enabledSuccessPressed = true,
  testID,
  shouldResetVariant = true,
  'aria-label': label,
}: ButtonProps) => {
  const themeColors = useColors()
  const [shown, setShown] = useState(variant)
  const [lastVariant, setLastVariant] = useState(variant)
  if (variant !== lastVariant) {
    // A new state from the owner replaces the look of the last touch.
    setLastVariant(variant)
    setShown(variant)
  }
  const isEnabled = variant === ButtonVariant.NORMAL || (variant === ButtonVariant.SUCCESS && enabledSuccessPressed)

  const showTouch = () => {
    if (shouldResetVariant) {
      setShown(ButtonVariant.PRESSED)
    }
  }
  // A phone reports the end of a short tap after the press itself: by then the owner may have given another state.
  const endTouch = () => setShown((current) => (current === ButtonVariant.PRESSED ? ButtonVariant.NORMAL : current))

  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={!isEnabled}
      aria-busy={variant === ButtonVariant.LOADING}
      disabled={!isEnabled}
      hitSlop={2}
      onPress={onPress}
      onPressIn={showTouch}
      onPressOut={endTouch}
      style={[
        basicStyles.button,
        getVariantStatusStyle(shown, status, themeColors),
        style,
        shown === ButtonVariant.PRESSED && PRESSED_STYLES[status],
      ]}
      testID={testID}
    >
      {createInstanceChildren(themeColors, children, shown, status, IconComponent)}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  sign: { marginRight: gap.gap8 },
  label: { flexShrink: 1 },
})
