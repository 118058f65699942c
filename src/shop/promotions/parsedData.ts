import { useMemo } from 'react'
import { isString } from '@/core/texts'

const KEY = /['"]?(\w+)['"]?:([^/])/g
const SINGLE_QUOTED = /'([^']*)'/g

/** Puts keys and texts between double quotes. A colon before "/" belongs to an address. */
export const normalizeJSON = (text: string) => text.replace(KEY, '"$1":$2').replace(SINGLE_QUOTED, '"$1"')

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

export const parseData = (value: unknown) =>
  isString(value) ? (parse(value) ?? parse(normalizeJSON(value))) : (value ?? null)

/**
 * What a value of the web configuration holds. People write these texts by hand, so the usual slips are mended. The same
 * text gives the same record: effects depend on it.
 */
export const useParsedData = <Data extends object>(value?: Data | string | null) =>
  useMemo(() => parseData(value) as Data | null, [value])
