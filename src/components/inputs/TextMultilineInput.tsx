import { type ComponentType, useEffect, useRef, useState } from 'react'
import { type ColorValue, StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native'
import { createUid } from '@/core/presence'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { IconProps } from '../icons/icons'
import { fieldText } from './fieldText'

/** A line without a value was opened by Enter or cleared by Backspace; '' is a text that the user deleted. */
export type InputLine = { id: string; value?: string }

export type TextMultilineInputProps = {
  /** Placeholder of the first line. */
  title?: string
  icon: ComponentType<IconProps>
  textColor: string
  /** Receives the values of all lines after every change of a text. */
  setInputs: (values: InputLine['value'][]) => void
  initialInputs?: InputLine[]
}

const REMOVAL_DELAY = 200

export const handleOnChange = (lines: InputLine[], id: string, value: string) =>
  lines.map((line) => (line.id === id ? { id, value } : line))

/** Enter leads to the first empty line; only when there is none does it open a new one. */
export const handleEnterKey = (lines: InputLine[]) => {
  const empty = lines.find(({ value }) => !value)
  if (empty) {
    return { lines, focusedId: empty.id }
  }
  const opened = { id: createUid() }
  return { lines: [...lines, opened], focusedId: opened.id }
}

/**
 * The first Backspace in an empty line only marks it as cleared, the next one removes it and goes to its neighbour. So
 * deleting the last letter never removes the line, whether the phone reports the key before the deletion or, as Android
 * does within a word, after it.
 */
export const handleBackspaceKey = (lines: InputLine[], id: string) => {
  const position = lines.findIndex((line) => line.id === id)
  const value = lines[position]?.value
  if (value === '') {
    return { lines: lines.map((line) => (line.id === id ? { id } : line)), focusedId: id }
  }
  const neighbour = lines[position === 0 ? 1 : position - 1]
  if (value !== undefined || !neighbour) {
    return { lines, focusedId: id }
  }
  return { lines, focusedId: neighbour.id, removedId: id }
}

/** A line that was typed into while it waited for its removal stays, and so does the last one. */
const removeCleared = (lines: InputLine[], id: string) =>
  lines.length > 1 ? lines.filter((line) => line.id !== id || line.value !== undefined) : lines

type SingleInputLineProps = Pick<TextInputProps, 'defaultValue' | 'placeholder' | 'onFocus' | 'onSubmitEditing'> & {
  icon: ComponentType<IconProps>
  color: ColorValue & string
  label?: string
  isFocusedIn: boolean
  onChange: (text: string) => void
  onBackspace: () => void
}

export const SingleInputLine = ({
  icon: Icon,
  color,
  isFocusedIn,
  onChange,
  onBackspace,
  label,
  ...handedOn
}: SingleInputLineProps) => {
  const placeholderColor = useColors()['form-label']
  const input = useRef<TextInputInstance>(null)

  useEffect(() => {
    if (!isFocusedIn) {
      return undefined
    }
    const timer = setTimeout(() => input.current?.focus(), 0)
    return () => clearTimeout(timer)
  }, [isFocusedIn])

  return (
    <View style={styles.line}>
      <Icon size={20} color={color} />
      <TextInput
        maxFontSizeMultiplier={1}
        {...handedOn}
        ref={input}
        aria-label={label}
        placeholderTextColor={placeholderColor}
        returnKeyType="next"
        testID="testIDInputLine"
        submitBehavior="submit"
        // React Native for the browser knows only this older name.
        blurOnSubmit={false}
        underlineColorAndroid="transparent"
        onChangeText={onChange}
        onKeyPress={({ nativeEvent }) => {
          if (nativeEvent.key === 'Backspace') {
            onBackspace()
          }
        }}
        style={[styles.input, { color }]}
      />
    </View>
  )
}

/** A bordered box of one-line entries: Enter opens the next line, Backspace on an empty one removes it. */
export const TextMultilineInput = ({ title, icon, textColor, setInputs, initialInputs }: TextMultilineInputProps) => {
  const [lines, drawLines] = useState<InputLine[]>(() => initialInputs ?? [{ id: createUid(), value: '' }])
  // Nothing is focused before the first touch, so a form doesn't open the keyboard when it shows.
  const [focusedId, setFocusedId] = useState<string>()
  // A phone reports a change and its key before it draws, so `lines` can be a step behind.
  const newest = useRef(lines)

  const setLines = (next: InputLine[]) => {
    newest.current = next
    drawLines(next)
  }

  const change = (id: string, text: string) => {
    const changed = handleOnChange(newest.current, id, text)
    setLines(changed)
    setInputs(changed.map(({ value }) => value))
  }

  const pressEnter = () => {
    const next = handleEnterKey(newest.current)
    setLines(next.lines)
    setFocusedId(next.focusedId)
  }

  const pressBackspace = (id: string) => {
    const next = handleBackspaceKey(newest.current, id)
    setLines(next.lines)
    setFocusedId(next.focusedId)
    if (next.removedId) {
      setTimeout(() => setLines(removeCleared(newest.current, id)), REMOVAL_DELAY)
    }
  }

  return (
    <View style={styles.box}>
      {lines.map(({ id, value }, index) => (
        <SingleInputLine
          key={id}
          icon={icon}
          color={textColor}
          defaultValue={value}
          placeholder={index === 0 ? title : undefined}
          label={title}
          isFocusedIn={id === focusedId}
          onFocus={() => setFocusedId(id)}
          onChange={(text) => change(id, text)}
          onBackspace={() => pressBackspace(id)}
          onSubmitEditing={pressEnter}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    minHeight: 52,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.grayLighten1,
    borderRadius: 3,
    padding: gap.gap4,
    paddingLeft: 10,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  input: {
    flex: 1,
    minHeight: 44,
    padding: 0,
    paddingLeft: 10,
    ...fieldText,
  },
})
