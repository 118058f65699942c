import { useState } from 'react'

/** The text of a field that keeps what is typed itself and takes its owner's text whenever that changes. */
export const useInputState = (defaultValue = '') => {
  const [seenValue, setSeenValue] = useState(defaultValue)
  const [text, setText] = useState(defaultValue)

  if (seenValue !== defaultValue) {
    setSeenValue(defaultValue)
    setText(defaultValue)
  }

  return [text, setText] as const
}
