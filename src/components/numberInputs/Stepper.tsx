import type { ComponentType } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useLiveText } from '@/platform/dialogs/announce'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconMinusCircle, IconPlusCircle, type IconProps } from '../icons/icons'
import { Typography } from '../texts/Typography'

export type StepperProps = {
  value: number
  /** What is counted, for a screen reader. */
  name?: string
  plus: () => void
  minus: () => void
  /** Hides the minus at 1: the owner has another way to remove the last piece. */
  onlyMinusIfPossible?: boolean
  onlyPositiveNumbers?: boolean
  iconColor?: string
}

type StepButtonProps = {
  Icon: ComponentType<IconProps>
  label: string
  color: string
  onPress: () => void
  disabled?: boolean
  style: ViewStyle
  testID: string
}

const StepButton = ({ Icon, label, color, onPress, disabled, style, testID }: StepButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    testID={testID}
    style={[styles.button, style]}
  >
    <Icon size={24} color={color} />
  </Pressable>
)

/** Asks its owner for one more or one less. */
export const Stepper = ({
  value,
  name = '',
  plus,
  minus,
  onlyMinusIfPossible = false,
  onlyPositiveNumbers = false,
  iconColor,
}: StepperProps) => {
  const linkColor = useColors()['text-link']
  const color = iconColor ?? linkColor
  const isMinusHidden = onlyMinusIfPossible && value === 1

  return (
    <View style={styles.row} testID="testIDStepperBasket">
      <StepButton
        Icon={IconMinusCircle}
        label={`Ubrat kus ${name}`.trim()}
        color={color}
        onPress={minus}
        disabled={isMinusHidden || (onlyPositiveNumbers && value === 0)}
        style={isMinusHidden ? styles.hiddenMinus : styles.minus}
        testID="testIDMinusProductCount"
      />
      <Typography bold {...useLiveText(`${value} ks`)} style={styles.value} testID="testIDProductCount">
        {value}
      </Typography>
      <StepButton
        Icon={IconPlusCircle}
        label={`Přidat kus ${name}`.trim()}
        color={color}
        onPress={plus}
        style={styles.plus}
        testID="testIDPlusProductCount"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The icon stands at the number's side of an area wide enough for a finger.
  button: { width: 44, height: 44, justifyContent: 'center' },
  minus: { alignItems: 'flex-end', paddingRight: 2 },
  hiddenMinus: { opacity: 0 },
  plus: { alignItems: 'flex-start', paddingLeft: 2 },
  value: { marginHorizontal: 15 },
})
