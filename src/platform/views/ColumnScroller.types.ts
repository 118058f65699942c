import type { ReactElement, ReactNode } from 'react'

/** Columns of one width that scroll sideways and come to rest at the edge of one. */
export type ColumnScrollerProps = {
  columnWidth: number
  /** The room before the first column and after the last one. */
  inset: number
  children: ReactElement[]
  /** Lies over two columns and stays where it is while these move. Where it is empty, the columns can be pressed. */
  labels: ReactNode
  onMove: (offset: number) => void
}
