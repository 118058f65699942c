import { type ComponentType, type ReactElement, useEffect, useId, useRef, useState } from 'react'
import {
  TextInput as RNTextInput,
  type TextInputProps as RNTextInputProps,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Pressable } from '../buttons/Pressable'
import { IconEye, IconEyeCrossed, type IconProps } from '../icons/icons'
import { Typography } from '../texts/Typography'
import { describeField, FieldNote } from './FieldNote'
import { fieldText } from './fieldText'

type TextInputVariant = 'DEFAULT' | 'SECURE'

type HandedOn = Pick<
  RNTextInputProps,
  | 'keyboardType'
  | 'autoCapitalize'
  | 'autoCorrect'
  | 'returnKeyType'
  | 'blurOnSubmit'
  | 'maxLength'
  | 'onSubmitEditing'
  | 'onEndEditing'
  | 'autoComplete'
  | 'textContentType'
  | 'testID'
  | 'onBlur'
>

export type TextInputProps = HandedOn & {
  label?: string
  text?: string
  onChangeText?: (text: string) => void
  /** The owner's decision that this field is the focused one. */
  focused?: boolean
  onFocused?: () => void
  errorText?: string
  helpText?: string | ReactElement
  LeftIcon?: ComponentType<IconProps>
  /** `label` names the icon's action for a screen reader. */
  rightIcon?: { icon: ComponentType<IconProps>; onClick?: () => void; label?: string }
  variant?: TextInputVariant
  enabled?: 'enabled' | 'disabled' | 'not-editable'
  /** Without it the small caption above the text stays empty. */
  withLabel?: boolean
  autoFocus?: boolean
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  onPress?: () => void
}

export const getLabelAndBorderColors = (
  isFocused: boolean,
  hasError: boolean,
  table: ReturnType<typeof useColors>,
): [label: string, border: string] => {
  if (hasError) {
    return [table['form-label-error'], table['form-border-error']]
  }
  if (isFocused) {
    return [table['form-label-focused'], table['form-border-focused']]
  }
  return [table['form-label'], table['form-border']]
}

export const getRightIcon = (variant: TextInputVariant, isHidden: boolean) => {
  if (variant !== 'SECURE') {
    return undefined
  }
  return isHidden ? IconEye : IconEyeCrossed
}

type FieldBoxProps = Omit<TextInputProps, 'errorText' | 'helpText' | 'style' | 'onPress'> & {
  isInvalid: boolean
  /** What `describeField` gives. */
  description?: object
}

/** The bordered box of a field, without the line under it. */
export const FieldBox = ({
  label,
  text = '',
  onChangeText,
  focused = false,
  onFocused,
  isInvalid,
  description,
  LeftIcon,
  rightIcon,
  variant = 'DEFAULT',
  enabled = 'enabled',
  withLabel = true,
  autoFocus = true,
  contentStyle,
  ...handedOn
}: FieldBoxProps) => {
  const themeColors = useColors()
  const [isHidden, setIsHidden] = useState(true)
  const input = useRef<TextInputInstance>(null)
  const [labelColor, borderColor] = getLabelAndBorderColors(focused, isInvalid, themeColors)
  const isExpanded = focused || text !== ''
  const hasCaption = withLabel && Boolean(label)
  const isSecure = variant === 'SECURE'
  // The keyboard would begin passwords and e-mails with a capital letter, and correct them.
  const hasNoWords = isSecure || handedOn.keyboardType === 'email-address'
  const RightIcon = rightIcon ? rightIcon.icon : getRightIcon(variant, isHidden)
  const pressRightIcon = isSecure ? () => setIsHidden(!isHidden) : rightIcon?.onClick

  useEffect(() => {
    if (focused && autoFocus) {
      input.current?.focus()
    }
  }, [focused, autoFocus])

  return (
    <View
      style={[
        styles.box,
        {
          borderColor,
          backgroundColor:
            themeColors[enabled === 'disabled' ? 'form-input-background-disabled' : 'form-input-background'],
        },
        contentStyle,
      ]}
    >
      {LeftIcon && (
        <View style={styles.leftIcon}>
          <LeftIcon size={20} color={themeColors['icon-primary']} />
        </View>
      )}
      <View style={styles.content}>
        <RNTextInput
          maxFontSizeMultiplier={1}
          {...handedOn}
          {...(hasNoWords && { autoCapitalize: 'none', autoCorrect: false })}
          {...description}
          ref={input}
          value={text}
          onChangeText={onChangeText}
          onFocus={onFocused}
          editable={enabled === 'enabled'}
          tabIndex={enabled === 'enabled' ? 0 : -1}
          secureTextEntry={isSecure && isHidden}
          importantForAutofill="yes"
          underlineColorAndroid="transparent"
          aria-label={label}
          aria-disabled={enabled === 'disabled'}
          style={[styles.input, { color: themeColors['form-input-text'] }, hasCaption && styles.inputUnderCaption]}
        />
        {(isExpanded ? hasCaption : label) && (
          <View pointerEvents="none" aria-hidden style={isExpanded ? styles.caption : styles.placeholder}>
            <Typography size={isExpanded ? sizes.caption : sizes.font} color={labelColor} numberOfLines={1}>
              {label}
            </Typography>
          </View>
        )}
      </View>
      {RightIcon && (
        <Pressable
          disabled={!pressRightIcon}
          onPress={pressRightIcon}
          style={styles.rightIcon}
          {...(pressRightIcon && {
            role: 'button',
            'aria-label': isSecure ? (isHidden ? 'Zobrazit heslo' : 'Skrýt heslo') : rightIcon?.label,
          })}
        >
          <RightIcon size={20} color={themeColors['icon-primary']} />
        </Pressable>
      )}
    </View>
  )
}

/**
 * A form field of one line. Its label stands in the middle like a placeholder and shrinks to a caption
 * once the field is focused or filled.
 */
export const TextInput = ({ errorText, helpText, style, onPress, ...box }: TextInputProps) => {
  const noteId = useId()
  const note = { errorText, helpText }
  const content = (
    <>
      <FieldBox {...box} isInvalid={Boolean(errorText)} description={describeField(noteId, note)} />
      <FieldNote {...note} id={noteId} label={box.label} />
    </>
  )

  if (!onPress) {
    return <View style={[styles.container, style]}>{content}</View>
  }
  return (
    // The field itself stays within reach of a screen reader and the keyboard.
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={[styles.container, style]}>
      {content}
    </Pressable>
  )
}

export type TextAreaProps = Pick<RNTextInputProps, 'onBlur' | 'autoFocus' | 'maxLength' | 'testID'> & {
  label?: string
  text?: string
  onChangeText?: (text: string) => void
  focused?: boolean
  onFocused: () => void
  /** Only switches to the error colours; the line under the box is `errorVisibleText`. */
  errorText?: string
  errorVisibleText?: string
  isCurrentlyFocused?: boolean
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A form field for a text of several lines. */
export const TextArea = ({
  label,
  text = '',
  onChangeText,
  focused = false,
  onFocused,
  errorText,
  errorVisibleText,
  maxLength,
  isCurrentlyFocused = false,
  containerStyle,
  textStyle,
  ...handedOn
}: TextAreaProps) => {
  const themeColors = useColors()
  const noteId = useId()
  const note = { errorText: errorVisibleText }
  const input = useRef<TextInputInstance>(null)
  const [labelColor, borderColor] = getLabelAndBorderColors(focused, Boolean(errorText), themeColors)

  useEffect(() => {
    if (isCurrentlyFocused) {
      input.current?.focus()
    }
  }, [isCurrentlyFocused])

  return (
    <>
      <View
        style={[styles.area, { borderColor, backgroundColor: themeColors['form-input-background'] }, containerStyle]}
      >
        <RNTextInput
          maxFontSizeMultiplier={1}
          {...handedOn}
          {...describeField(noteId, note)}
          aria-invalid={Boolean(errorText || errorVisibleText)}
          ref={input}
          multiline
          value={text}
          onChangeText={onChangeText}
          onFocus={onFocused}
          maxLength={maxLength}
          underlineColorAndroid="transparent"
          aria-label={label}
          style={[styles.areaInput, { color: themeColors['form-input-text'] }, textStyle]}
        />
        <View
          pointerEvents="none"
          aria-hidden
          style={[styles.areaHeader, { backgroundColor: themeColors['form-input-background'] }]}
        >
          <Typography
            size={focused || text !== '' ? sizes.caption : sizes.font}
            color={labelColor}
            style={styles.areaLabel}
          >
            {label}
          </Typography>
          {maxLength !== undefined && maxLength < 1000 && (
            <Typography small color={labelColor}>
              {text.length}/{maxLength}
            </Typography>
          )}
        </View>
      </View>
      <FieldNote {...note} id={noteId} label={label} style={styles.areaNote} />
    </>
  )
}

const styles = StyleSheet.create({
  container: { marginBottom: gap.gap8 },
  box: { flexDirection: 'row', alignItems: 'center', height: 52, borderWidth: 1, borderRadius: 3, paddingStart: 16 },
  leftIcon: { marginRight: gap.gap12 },
  content: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  // The text fills the whole box, so that a press anywhere in it starts the typing.
  input: {
    ...StyleSheet.absoluteFill,
    right: gap.gap8,
    padding: 0,
    ...fieldText,
  },
  inputUnderCaption: { paddingTop: 18 },
  caption: { position: 'absolute', top: gap.gap4, left: 0, right: gap.gap8 },
  placeholder: { paddingRight: gap.gap8 },
  rightIcon: { width: 44, alignSelf: 'stretch', marginRight: gap.gap4, alignItems: 'center', justifyContent: 'center' },
  area: { minHeight: 100, borderWidth: 1, borderRadius: 3, marginBottom: gap.gap8 },
  // Covers what a long text scrolls away under it.
  areaHeader: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingTop: gap.gap12,
    paddingBottom: gap.gap4,
    paddingLeft: 17,
    paddingRight: gap.gap12,
    borderRadius: 3,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  areaLabel: { flexShrink: 1 },
  areaInput: {
    flexGrow: 1,
    minHeight: 98,
    paddingTop: 36,
    paddingBottom: gap.gap8,
    paddingHorizontal: 17,
    ...fieldText,
    textAlignVertical: 'top',
  },
  areaNote: { marginTop: -gap.gap8, marginBottom: gap.gap8, fontSize: sizes.font },
})
