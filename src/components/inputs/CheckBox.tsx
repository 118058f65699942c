import type { PropsWithChildren } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { colors, gap } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import {
  IconActiveCheckbox,
  IconActiveCheckboxDM,
  IconActiveRadio,
  IconActiveRadioDM,
  IconDisabledCheckbox,
  IconDisabledCheckboxDM,
  IconInactiveCheckbox,
  IconInactiveRadio,
} from '../icons/icons'
import { Typography } from '../texts/Typography'

export type CheckBoxProps = {
  checked?: boolean
  isRadio?: boolean
  disabled?: boolean
  /** Replaces the icon's colour in every state. */
  color?: string
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  /** Names the box for a screen reader when no text stands in the same pressable row. */
  label?: string
  testID?: string
}

const useCheckBoxIcon = ({ checked, isRadio, disabled }: CheckBoxProps) => {
  const themeColors = useColors()
  const isDark = useTheme() === 'DARK'

  if (checked && isRadio) {
    return isDark ? { Icon: IconActiveRadioDM, color: colors.black } : { Icon: IconActiveRadio, color: colors.white }
  }
  if (checked) {
    return isDark
      ? { Icon: IconActiveCheckboxDM, color: colors.black }
      : { Icon: IconActiveCheckbox, color: themeColors['background-checkbox'] }
  }
  if (disabled) {
    return { Icon: isDark ? IconDisabledCheckboxDM : IconDisabledCheckbox }
  }
  if (isRadio) {
    return { Icon: IconInactiveRadio, color: themeColors['background-checkbox-radio-inactive'] }
  }
  return { Icon: IconInactiveCheckbox }
}

/** A check box or a radio button. Without an action of its own it is a picture that leaves the press to the row around it. */
export const CheckBox = (props: CheckBoxProps) => {
  const { checked = false, isRadio = false, disabled = false, color, onPress, style, label, testID } = props
  const { Icon, color: ownColor } = useCheckBoxIcon(props)
  const icon = <Icon size={24} color={color ?? ownColor} />

  return (
    <View style={style} testID={onPress ? undefined : testID}>
      {onPress ? (
        <Pressable
          role={isRadio ? 'radio' : 'checkbox'}
          aria-checked={checked}
          aria-disabled={disabled}
          aria-label={label}
          {...choiceKeys(onPress)}
          disabled={disabled}
          onPress={onPress}
          testID={testID}
          style={styles.target}
        >
          {icon}
        </Pressable>
      ) : (
        icon
      )}
    </View>
  )
}

/** A box with anything beside it, ticked by a press on either. */
export const CheckBoxRow = ({
  checked = false,
  onPress,
  label,
  style,
  testID,
  children,
  ...box
}: PropsWithChildren<CheckBoxProps & { onPress: () => void }>) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    aria-disabled={box.disabled}
    aria-label={label}
    {...choiceKeys(onPress)}
    disabled={box.disabled}
    onPress={onPress}
    testID={testID}
    style={[styles.row, style]}
  >
    <CheckBox {...box} checked={checked} />
    {children}
  </Pressable>
)

export type CheckBoxWithTextProps = Omit<CheckBoxProps, 'onPress'> & {
  label: string
  /** Receives a function that turns a flag into its opposite, so a flag's setter fits. */
  toggle: (flip: (isOn: boolean) => boolean) => void
  titleStyle?: StyleProp<TextStyle>
}

export const CheckBoxWithText = ({ label, toggle, titleStyle, ...box }: CheckBoxWithTextProps) => (
  <CheckBoxRow {...box} label={label} onPress={() => toggle((isOn) => !isOn)}>
    <Typography semibold style={[styles.label, box.disabled && styles.disabled, titleStyle]}>
      {label}
    </Typography>
  </CheckBoxRow>
)

const styles = StyleSheet.create({
  // A finger needs more room than the picture takes.
  target: { padding: 10, margin: -10 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flex: 1, marginLeft: gap.gap12 },
  disabled: { opacity: 0.6 },
})
