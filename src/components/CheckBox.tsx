import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { choiceKeys } from '@/platform/choiceKeys'
import { colors, gap } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'
import {
  IconActiveCheckbox,
  IconActiveCheckboxDM,
  IconActiveRadio,
  IconActiveRadioDM,
  IconDisabledCheckbox,
  IconDisabledCheckboxDM,
  IconInactiveCheckbox,
  IconInactiveRadio,
} from './icons/icons'
import { Typography } from './Typography'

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
  if (disabled) return { Icon: isDark ? IconDisabledCheckboxDM : IconDisabledCheckbox }
  if (isRadio) return { Icon: IconInactiveRadio, color: themeColors['background-checkbox-radio-inactive'] }
  return { Icon: IconInactiveCheckbox }
}

/** A check box or a radio button. Without an action of its own it leaves the press to the row around it. */
export const CheckBox = (props: CheckBoxProps) => {
  const { checked = false, isRadio = false, disabled = false, color, onPress, style, label, testID } = props
  const { Icon, color: ownColor } = useCheckBoxIcon(props)
  const shared = {
    role: isRadio ? 'radio' : 'checkbox',
    'aria-checked': checked,
    'aria-disabled': disabled,
    'aria-label': label,
    testID,
  } as const
  const icon = <Icon size={24} color={color ?? ownColor} />

  if (!onPress) {
    return (
      <View {...shared} style={style}>
        {icon}
      </View>
    )
  }
  return (
    <Pressable
      {...shared}
      {...choiceKeys(onPress)}
      disabled={disabled}
      onPress={onPress}
      hitSlop={10}
      style={[styles.box, style]}
    >
      {icon}
    </Pressable>
  )
}

export type CheckBoxWithTextProps = Omit<CheckBoxProps, 'onPress'> & {
  label: string
  /** Receives a function that turns a flag into its opposite, so a flag's setter fits. */
  toggle: (flip: (isOn: boolean) => boolean) => void
  titleStyle?: StyleProp<TextStyle>
}

export const CheckBoxWithText = ({
  label,
  checked = false,
  toggle,
  style,
  titleStyle,
  ...box
}: CheckBoxWithTextProps) => {
  const flip = () => toggle((isOn) => !isOn)
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-disabled={box.disabled}
      aria-label={label}
      {...choiceKeys(flip)}
      disabled={box.disabled}
      onPress={flip}
      style={[styles.row, style]}
    >
      <View aria-hidden>
        <CheckBox {...box} checked={checked} />
      </View>
      <Typography semibold style={[styles.label, titleStyle]}>
        {label}
      </Typography>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flex: 1, marginLeft: gap.gap12 },
})
