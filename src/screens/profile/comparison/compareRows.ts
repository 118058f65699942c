import type { CompareSection } from './compareColumns'
import { SECTION_HEADER_HEIGHT, TITLE_HEIGHT, VALUE_HEIGHT } from './compareSizes'

/** One row of all columns: the header of a section, or with `line` one of its parameters. */
export type CompareRow = { key: string; label: string; section: number; line?: number }

/** The headers of all sections that have parameters, and the parameters of the expanded ones. */
export const createRows = (sections: CompareSection[], expandedIds: string[]): CompareRow[] =>
  sections.flatMap(({ id, heading, values }, section) => {
    const header = { key: id, label: heading, section }
    const lines = values.map(({ id: lineId, title }, line) => ({ key: `${id}/${lineId}`, label: title, section, line }))
    return lines.length === 0 ? [] : [header, ...(expandedIds.includes(id) ? lines : [])]
  })

const getHeight = ({ line }: CompareRow) => (line === undefined ? SECTION_HEADER_HEIGHT : TITLE_HEIGHT + VALUE_HEIGHT)

/** The rows between two heights, with the height of the rows above them and that of all rows. */
export const getRowsBetween = (rows: CompareRow[], top: number, bottom: number) => {
  const shown: CompareRow[] = []
  let above = 0
  let height = 0
  for (const row of rows) {
    const end = height + getHeight(row)
    if (end <= top) {
      above = end
    } else if (height < bottom) {
      shown.push(row)
    }
    height = end
  }
  return { shown, above, height }
}
