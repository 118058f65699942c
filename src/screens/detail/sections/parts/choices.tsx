import type { PropsWithChildren, ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconDownArrow } from '@/components/icons/icons'
import { Modal, useModal } from '@/components/notices/Modal'
import { noop } from '@/core/presence'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type ChoiceFieldProps = PropsWithChildren<{
  dialogTitle: string
  renderChoices: (close: () => void) => ReactNode
  style?: StyleProp<ViewStyle>
  testID?: string
}>

/** Shows the present choice. A press opens a dialog with all of them. */
export const ChoiceField = ({ dialogTitle, renderChoices, style, testID, children }: ChoiceFieldProps) => {
  const dialog = useModal()

  return (
    <>
      <Pressable role="button" onPress={dialog.open} testID={testID} style={[styles.field, style]}>
        {children}
        <IconDownArrow size={16} color={useColors()['icon-secondary']} />
      </Pressable>
      <Modal isVisible={dialog.isVisible} close={dialog.close} title={dialogTitle} scrollableZeroPadding>
        <View role="radiogroup" aria-label={dialogTitle}>
          {renderChoices(dialog.close)}
        </View>
      </Modal>
    </>
  )
}

type ChoiceProps = PropsWithChildren<{
  isChosen: boolean
  onPress: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}>

export const Choice = ({ isChosen, onPress, disabled = false, style, testID, children }: ChoiceProps) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    aria-disabled={disabled}
    disabled={disabled}
    {...choiceKeys(disabled ? noop : onPress)}
    onPress={onPress}
    testID={testID}
    style={[styles.choice, style]}
  >
    {children}
  </Pressable>
)

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 54,
    paddingVertical: gap.gap8,
    paddingHorizontal: sizes.screenHorizontalPadding,
  },
})
