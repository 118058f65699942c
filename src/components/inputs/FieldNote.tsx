import { type ReactElement, useEffect } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { announce } from '@/platform/dialogs/announce'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { Typography } from '../texts/Typography'

type Note = { errorText?: string; helpText?: string | ReactElement }

const getNoteText = ({ errorText, helpText }: Note) => errorText || (typeof helpText === 'string' ? helpText : '')

/**
 * Ties a field to its note for a screen reader. Phones know neither such a tie nor an invalid field: there the note
 * is the field's hint.
 */
export const describeField = (noteId: string, note: Note) => {
  const text = getNoteText(note)
  return {
    'aria-invalid': Boolean(note.errorText),
    ...(text && { 'aria-describedby': noteId, accessibilityHint: text }),
  }
}

type FieldNoteProps = Note & { id: string; label?: string; style?: StyleProp<TextStyle> }

/** The line under a field: its error, which is announced when it appears, else its help. */
export const FieldNote = ({ id, label, style, ...note }: FieldNoteProps) => {
  const themeColors = useColors()
  const { errorText, helpText } = note
  const text = getNoteText(note)

  useEffect(() => {
    if (errorText) {
      announce([label, errorText].filter(Boolean).join(': '))
    }
  }, [errorText, label])

  return (
    <>
      {text !== '' && (
        <Typography
          id={id}
          caption
          paddingTop={gap.gap4}
          color={themeColors[errorText ? 'text-error' : 'text-quinary']}
          role={errorText ? 'alert' : undefined}
          style={style}
        >
          {text}
        </Typography>
      )}
      {typeof helpText !== 'string' && helpText}
    </>
  )
}
