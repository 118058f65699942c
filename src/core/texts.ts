export const isString = (value: unknown): value is string => typeof value === 'string'

export const isEmptyString = (text: string | null | undefined): text is '' | null | undefined => !text

/** @public Unused so far. */
export const isNotEmptyString = (text: string | null | undefined): text is string => !isEmptyString(text)

export const isFullFilledString = (value: unknown): value is string => isString(value) && value.length > 0

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

export const removeWhiteSpace = (text: string) => text.replace(/\s+/g, '')

export const replaceWhiteSpace = (text: string) => text.replace(/\s+/g, ' ')

export const replaceHTMLTags = (text: string, replacement = '') => text.replace(/<[^>]*(>|$)/g, () => replacement)

const SIGNS: Partial<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  ndash: '–',
  mdash: '—',
  hellip: '…',
  bdquo: '„',
  ldquo: '“',
  rdquo: '”',
  times: '×',
  deg: '°',
  euro: '€',
}
const ACCENTS: Partial<Record<string, string>> = { acute: '\u0301', caron: '\u030c', ring: '\u030a', uml: '\u0308' }

/** The text with "&amp;", "&#39;", "&scaron;" and their like as the signs that they stand for. Unknown ones stay. */
export const decodeEntities = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|([a-z])(acute|caron|ring|uml)|([a-z]+));/gi, (entity, ...parts: string[]) => {
    const [decimal, hexadecimal, letter, accent = '', name = ''] = parts
    if (letter) {
      return (letter + ACCENTS[accent]).normalize('NFC')
    }
    const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal ?? '', 16)
    return code <= 0x10ffff ? String.fromCodePoint(code) : (SIGNS[name] ?? entity)
  })

/** Groups the thousands of a decimal number and puts a comma before its fraction, as Czech texts do. */
export const writeCzechNumber = (number: string) => {
  const [whole = '', ...fraction] = number.split('.')
  return [whole.replace(/\B(?=(\d{3})+$)/g, '\u00a0'), ...fraction].join(',')
}

/** The form of a Czech word after a number: "1 kus", "2 kusy", "5 kusů". */
export const getCountWord = (count: number, one: string, few: string, many: string) => {
  if (count === 1) return one
  return count > 1 && count < 5 ? few : many
}

/** Whether two records say the same. The shop may drop the blanks around a text, and leave out what is empty. */
export const hasSameWords = (one: unknown, other: unknown) => {
  const [first, second] = [one, other].map((record) =>
    JSON.stringify(record, (_, value) => (isString(value) ? value.trim() : value) || undefined),
  )
  return first === second
}

/** Whether a record holds all that was written. */
export const holdsWords = <Written extends object>(record: { [Name in keyof Written]?: unknown }, written: Written) =>
  Object.entries(written).every(([name, value]) => hasSameWords(record[name as keyof Written], value))

/**
 * Applies an edit to a newer version of the record. Gives nothing if somebody else has changed an edited field since, or
 * emptied it: the shop leaves out what is empty.
 */
export const mergeEdit = <Kept extends object>(newest: Kept, before: Kept, edited: Kept): Kept | undefined => {
  const names = (Object.keys(edited) as (keyof Kept)[]).filter((name) => !hasSameWords(edited[name], before[name]))
  const isUntouched = names.every((name) => [before, edited].some((known) => hasSameWords(newest[name], known[name])))
  return isUntouched ? { ...newest, ...Object.fromEntries(names.map((name) => [name, edited[name]])) } : undefined
}

/** The text without diacritics: "kurýr" becomes "kuryr". */
export const normalizeString = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '')

export const hasString = (text: string, part: string, isCaseSensitive = false) =>
  isCaseSensitive ? text.includes(part) : text.toLowerCase().includes(part.toLowerCase())

const simplify = (text: string) => normalizeString(removeWhiteSpace(text))

/** Finds the part whatever blanks and accents the two texts have. */
export const hasNormalizedString = (text: string, part: string, isCaseSensitive = true) =>
  hasString(simplify(text), simplify(part), isCaseSensitive)
