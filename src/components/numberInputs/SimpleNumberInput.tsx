import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { identity } from '@/core/presence'
import { writeCzechNumber } from '@/core/texts'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { fieldText } from '../inputs/fieldText'
import { useInputState } from '../inputs/useInputState'

export type SimpleNumberInputProps = Pick<TextInputProps, 'keyboardType' | 'testID'> & {
  /** Unit shown after the number. With it the text is cleaned to a positive number on every change. */
  suffix?: string
  onChangeText: (text: string) => void
  defaultValue?: string
  /** Decides what the field shows once the user leaves it. */
  formatValueExternal?: (text: string) => string
  label?: string
}

const removeSuffix = (text: string, suffix: string) => {
  const position = text.lastIndexOf(suffix)
  const rest = position < 0 ? '' : text.slice(position + suffix.length)
  const isAtEnd = position >= 0 && ![...rest].some((character) => suffix.includes(character))
  return isAtEnd ? text.slice(0, position) : text
}

/** The digits typed so far, with a point for the comma; nothing when they are no number. */
export const cleanNumber = (text: string, suffix: string) => {
  const [, whole = '', fraction] = /^-?0*(\d*)(?:[.,](\d*))?$/.exec(removeSuffix(text, suffix).replace(/\s/g, '')) ?? []
  return fraction === undefined ? whole : `${whole || 0}.${fraction}`
}

/** "40000." and "0.0" are numbers on their way: their owner receives "40000" and "". */
const settle = (number: string) => (Number(number) ? String(Number(number)) : '')

/** A bordered field for an amount with its unit. Touching it empties it: a new number is typed from scratch. */
export const SimpleNumberInput = ({
  suffix = '',
  onChangeText,
  defaultValue = '',
  keyboardType = 'default',
  formatValueExternal = identity,
  label,
  testID,
}: SimpleNumberInputProps) => {
  const themeColors = useColors()
  const [number, setNumber] = useInputState(defaultValue)
  // Only the focused field has a selection: setting it in another one would steal the focus.
  const [selection, setSelection] = useState<{ start: number; end: number }>()
  const [isJustTouched, setIsJustTouched] = useState(false)
  const caret = useRef(0)

  const write = (number: string) => (suffix ? writeCzechNumber(number) : number)

  const change = (text: string) => {
    const cleaned = suffix ? cleanNumber(text, suffix) : text
    setNumber(cleaned)
    caret.current = write(cleaned).length
    setSelection({ start: caret.current, end: caret.current })
    onChangeText(suffix ? settle(cleaned) : text)
  }

  // A phone reports the focus together with another field's blur: the owner must take in that field's number first.
  const begin = useEffectEvent(() => {
    setIsJustTouched(false)
    change('')
  })
  useLayoutEffect(() => {
    if (isJustTouched) begin()
  }, [isJustTouched])

  const leave = () => {
    setIsJustTouched(false)
    // Without a selection the field was never emptied, so there is no new number.
    if (selection) {
      setSelection(undefined)
      setNumber(formatValueExternal(suffix ? settle(number) : number))
    }
  }

  return (
    <TextInput
      maxFontSizeMultiplier={1}
      value={write(number) + suffix}
      selection={selection}
      onSelectionChange={({ nativeEvent }) => {
        // A press puts the caret behind the unit, where a digit would be lost.
        if (selection && nativeEvent.selection.end > caret.current) {
          setSelection({ start: caret.current, end: caret.current })
        }
      }}
      onChangeText={change}
      onFocus={() => setIsJustTouched(true)}
      onBlur={leave}
      keyboardType={keyboardType}
      aria-label={label}
      testID={testID}
      style={[
        styles.input,
        { color: themeColors['text-primary'] },
        selection && { borderColor: themeColors['form-border-focused'] },
      ]}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    minHeight: 46,
    padding: gap.gap12,
    borderWidth: 1,
    borderColor: colors.grayLighten2,
    borderRadius: 6,
    ...fieldText,
  },
})
