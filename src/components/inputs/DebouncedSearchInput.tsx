import { NavigationContext } from '@react-navigation/native'
import { type RefObject, useContext, useEffect, useRef, useState } from 'react'
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native'
import { noop } from '@/core/presence'
import { border, colors, gap, sizes, zIndex } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { IconButton } from '../buttons/IconButton'
import { IconCross, IconSearch } from '../icons/icons'
import { fieldText } from './fieldText'
import { useInputState } from './useInputState'

export const TIME_TO_WAIT_TILL_STORAGE_SAVE = 2000
export const DEFAULT_NON_WHITE_CHARACTERS_NUMBER = 2
const FOCUS_DELAY = 200

export type DebouncedSearchInputProps = Pick<
  TextInputProps,
  'keyboardType' | 'onFocus' | 'onBlur' | 'onSubmitEditing'
> & {
  placeholder?: string
  defaultValue?: string
  /** Called once the user has paused. The callbacks and the pause are taken when the field first shows. */
  onSearchChange: (text: string) => void
  debounceMs?: number
  /** Gives an empty field a cross as well, which leaves the search. */
  onLeave?: () => void
  /** Called with every letter, before the pause. */
  onTyping?: () => void
  /** Receives the trimmed phrase worth remembering, some time after the typing has ended. */
  onSearchChangeStorageSave?: (text: string) => void
  enoughNonWhiteCharactersToSearch?: number
  autoFocus?: boolean
  onScreenFocusMakeInputFocus?: boolean
  withMargin?: boolean
  isInPlimMag?: boolean
}

export const checkEnoughNonWhiteChars = (text: string, minimum = DEFAULT_NON_WHITE_CHARACTERS_NUMBER) =>
  text.trim().length >= minimum

/** Runs the callback once the calls have paused for `wait`, with the argument of the last one. */
const delayed = (callback: (text: string) => void, wait: number) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  const cancel = () => clearTimeout(timer)
  const call = (text: string) => {
    cancel()
    timer = setTimeout(() => callback(text), wait)
  }
  return { call, cancel }
}

/** Focuses the field when its screen is shown again. A keyboard opened while the screen still moves would close. */
const useFocusInInputOnScreenFocus = (input: RefObject<TextInputInstance | null>, isAtOnce: boolean) => {
  const navigation = useContext(NavigationContext)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const focus = () => input.current?.focus()
    const stopListening = navigation?.addListener('focus', () => {
      clearTimeout(timer)
      timer = setTimeout(focus, FOCUS_DELAY)
      if (isAtOnce) {
        focus()
      }
    })
    return () => {
      clearTimeout(timer)
      stopListening?.()
    }
  }, [navigation, input, isAtOnce])
}

/** The application's search field. It keeps the text; its owner learns it after a pause. */
export const DebouncedSearchInput = ({
  placeholder,
  defaultValue,
  onSearchChange,
  debounceMs = 500,
  onLeave,
  onTyping,
  onSearchChangeStorageSave = noop,
  enoughNonWhiteCharactersToSearch = 0,
  autoFocus = true,
  onScreenFocusMakeInputFocus = false,
  withMargin = true,
  isInPlimMag = false,
  ...handedOn
}: DebouncedSearchInputProps) => {
  const themeColors = useColors()
  const input = useRef<TextInputInstance>(null)
  const [text, setText] = useInputState(defaultValue)
  const [{ call: report, cancel: cancelReport }] = useState(() => delayed(onSearchChange, debounceMs))
  const [{ call: save }] = useState(() => delayed(onSearchChangeStorageSave, TIME_TO_WAIT_TILL_STORAGE_SAVE))
  useFocusInInputOnScreenFocus(input, onScreenFocusMakeInputFocus)
  // Once the field is gone or its owner has set another text, what was typed before must not start a search any more. A
  // phrase worth remembering is still saved.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the owner's text ends the report of what was typed before
  useEffect(() => cancelReport, [cancelReport, defaultValue])

  const change = (typed: string) => {
    setText(typed)
    onTyping?.()
    report(typed)
    if (checkEnoughNonWhiteChars(typed, enoughNonWhiteCharactersToSearch)) {
      save(typed.trim())
    }
  }

  const clear = () => {
    setText('')
    report('')
    input.current?.focus()
  }

  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: isInPlimMag ? colors.white : themeColors['background-quaternary'] },
        withMargin && styles.margin,
      ]}
    >
      <IconSearch size={20} color={isInPlimMag ? colors.grayDarken2 : themeColors['icon-SearchButton']} />
      <TextInput
        maxFontSizeMultiplier={1}
        {...handedOn}
        ref={input}
        value={text}
        onChangeText={change}
        autoFocus={autoFocus}
        placeholder={placeholder}
        placeholderTextColor={isInPlimMag ? colors.grayDarken2 : themeColors['search-input-placeholder']}
        aria-label={placeholder ?? 'Hledat'}
        returnKeyType="search"
        testID="testIDSearchInputTest"
        style={[styles.input, { color: isInPlimMag ? colors.black : themeColors['search-text'] }]}
      />
      {(text !== '' || onLeave) && (
        <IconButton
          icon={IconCross}
          label={text === '' ? 'Ukončit hledání' : 'Smazat hledaný text'}
          size={20}
          color={isInPlimMag ? colors.grayDarken1 : themeColors['icon-SearchButton']}
          onPress={text === '' && onLeave ? onLeave : clear}
          style={styles.clear}
          testID="testIDDeleteInputIcon"
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', borderRadius: border.radiusLarge, paddingLeft: gap.gap12 },
  margin: { marginHorizontal: sizes.margin, marginVertical: gap.gap12 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: 0,
    paddingHorizontal: gap.gap12,
    ...fieldText,
  },
  clear: { zIndex: zIndex.max },
})
