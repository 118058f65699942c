import { type ComponentType, useId } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { choiceKeys } from '@/platform/testPhone/choiceKeys'
import { gap } from '@/theme/tokens'
import { Pressable } from '../buttons/Pressable'
import { IconDownArrow, type IconProps } from '../icons/icons'
import { Modal, useModal } from '../notices/Modal'
import { describeField, FieldNote } from './FieldNote'
import { SelectBoxItem } from './SelectBoxItem'
import { FieldBox, type TextInputProps } from './TextInput'

export type SelectboxOption = { label: string; LeftIcon?: ComponentType<IconProps>; helpText?: string }

export type SelectboxProps<Option extends SelectboxOption = SelectboxOption> = Pick<
  TextInputProps,
  'label' | 'focused' | 'withLabel' | 'errorText'
> & {
  /** The chosen option's key. The first option shows while none fits. */
  value?: string
  items: Record<string, Option>
  onValueChange: (value: string) => void
  /** Called when the list opens and after each choice. */
  onFocused: () => void
  /** Called when the list closes. */
  onBlur?: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** Stands in the label of a required field, but not in the title of its list. */
const REQUIRED_MARK = / \*$/

/** In a browser, `Pressable` overwrites `aria-disabled` by its `disabled`, which would also refuse the press. */
const describeState = (isDisabled: boolean) => ({ 'aria-disabled': isDisabled, accessibilityDisabled: isDisabled })

/** A form field that opens a list of options. */
export const Selectbox = <Option extends SelectboxOption>({
  label,
  value,
  items,
  onValueChange,
  onFocused,
  onBlur,
  disabled = false,
  style,
  testID,
  errorText,
  ...box
}: SelectboxProps<Option>) => {
  const { isVisible, open, close } = useModal()
  const keys = Object.keys(items)
  const shownKey = keys.find((key) => key === value) ?? keys[0]
  const shown = shownKey === undefined ? undefined : items[shownKey]
  const noteId = useId()
  const note = { errorText, helpText: shown?.helpText }

  const press = () => {
    onFocused()
    if (!disabled) {
      // The list would open behind the keyboard.
      dismissKeyboard()
      open()
    }
  }

  const closeList = () => {
    close()
    onBlur?.()
  }

  const choose = (key: string) => {
    close()
    onValueChange(key)
    onFocused()
  }

  return (
    <View style={[styles.container, style]}>
      <Pressable
        role="combobox"
        aria-label={[label, shown?.label].filter(Boolean).join(', ')}
        aria-expanded={isVisible}
        {...describeState(disabled)}
        {...describeField(noteId, note)}
        {...choiceKeys(press)}
        onPress={press}
        testID={testID}
      >
        <View pointerEvents="none" aria-hidden>
          <FieldBox
            {...box}
            label={label}
            text={shown?.label}
            isInvalid={Boolean(errorText)}
            autoFocus={false}
            enabled={disabled ? 'disabled' : 'not-editable'}
            LeftIcon={shown?.LeftIcon}
            rightIcon={{ icon: IconDownArrow }}
          />
        </View>
      </Pressable>
      <FieldNote {...note} id={noteId} label={label} />
      <Modal isVisible={isVisible} close={closeList} title={label?.replace(REQUIRED_MARK, '')}>
        <SelectBoxItem
          focusSelected
          items={keys.map((key) => ({ id: key, title: items[key]?.label, Icon: items[key]?.LeftIcon }))}
          selectedId={shownKey}
          onChange={choose}
        />
      </Modal>
    </View>
  )
}

const styles = StyleSheet.create({ container: { marginBottom: gap.gap8 } })
