export const isString = (value: unknown): value is string => typeof value === 'string'

export const isEmptyString = (text: string | null | undefined): text is '' | null | undefined => !text

export const isNotEmptyString = (text: string | null | undefined): text is string => !isEmptyString(text)

export const isFullFilledString = (value: unknown): value is string => isString(value) && value.length > 0

export const capitalize = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1)

export const removeWhiteSpace = (text: string) => text.replace(/\s+/g, '')

export const replaceWhiteSpace = (text: string) => text.replace(/\s+/g, ' ')

export const replaceHTMLTags = (text: string, replacement = '') => text.replace(/<[^>]*(>|$)/g, () => replacement)

/** The text without diacritics: "kurýr" becomes "kuryr". */
export const normalizeString = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '')

export const hasString = (text: string, part: string, isCaseSensitive = false) =>
  isCaseSensitive ? text.includes(part) : text.toLocaleLowerCase().includes(part.toLocaleLowerCase())

const simplify = (text: string) => normalizeString(removeWhiteSpace(text))

/** Finds the part whatever blanks and accents the two texts have. */
export const hasNormalizedString = (text: string, part: string, isCaseSensitive = true) =>
  hasString(simplify(text), simplify(part), isCaseSensitive)
