import { useState } from 'react'
import type { CachedApiDef } from '@/api/CACHED_API'
import { useApiInScreen } from './useApi'

type Read<Answer> = { data?: Answer; error?: unknown; isValidating: boolean }

/** The last answer stays while a new question is on its way; then `isLagging` is true. */
export const useLaggyData = <Answer>({ data, error, isValidating }: Read<Answer>) => {
  const [lastData, setLastData] = useState(data)
  if (data !== undefined && data !== lastData) {
    setLastData(data)
  }
  const isLagging = data === undefined && lastData !== undefined && (isValidating || !error)
  return { data: data ?? lastData, isLagging }
}

/** React Compiler passes over functions that spread arguments into a hook. The directive says that this is meant. */
export const useLaggyApiInScreen = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: Args
) => {
  'use no memo'
  const read = useApiInScreen(definition, ...args)
  return { ...read, ...useLaggyData(read) }
}
