import { useState } from 'react'
import { View } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { ColumnScroller } from '@/platform/views/ColumnScroller'
import { PlainView } from '@/platform/views/plain'
import { Column } from './Column'
import type { CompareColumn, CompareColumnProduct } from './compareColumns'
import { createRows, getRowsBetween } from './compareRows'
import { DIFF_CHECK_HEIGHT, SURROUNDING_PADDING, TILE_HEIGHT, TILE_MARGIN, useColumnWidth } from './compareSizes'
import { MemoProducts } from './MemoProducts'
import { Line, MemoDiffCheck, MemoSectionHeader } from './rowLabels'

/** How many columns are drawn on each side of those on screen, so that a swipe finds them there. */
const SPARE_COLUMNS = 2

type StatsColumnsProps = {
  columns: CompareColumn[]
  /** How far the page is scrolled down. */
  scrolledBy: number
  onlyDiff: boolean
  toggleDiff: () => void
  openProduct: (product: CompareColumnProduct) => void
}

/** The compared products side by side. Of hundreds of rows and dozens of columns it draws those near the screen. */
export const StatsColumns = ({ columns, scrolledBy, onlyDiff, toggleDiff, openProduct }: StatsColumnsProps) => {
  const [expandedIds, setExpandedIds] = useState<string[]>([])
  const [firstColumn, setFirstColumn] = useState(0)
  const { height } = useFrame()
  const columnWidth = useColumnWidth()
  const headHeight = TILE_HEIGHT + TILE_MARGIN + (columns.length > 1 ? DIFF_CHECK_HEIGHT : 0)
  const top = scrolledBy - headHeight - height
  const rows = getRowsBetween(createRows(columns[0]?.columnValues ?? [], expandedIds), top, top + 3.5 * height)
  // When a product is removed, the scroller reports no new place: the first column may no longer exist.
  const first = Math.min(firstColumn, columns.length - 2)

  const toggle = (id: string) =>
    setExpandedIds((ids) => (ids.includes(id) ? ids.filter((expandedId) => expandedId !== id) : [...ids, id]))

  const labels = (
    <>
      <View pointerEvents="none" style={{ height: TILE_HEIGHT + TILE_MARGIN }} />
      {columns.length > 1 && <MemoDiffCheck onlyDiff={onlyDiff} toggleDiff={toggleDiff} />}
      <View pointerEvents="none" style={{ height: rows.above }} />
      {rows.shown.map(({ key, label, line }) =>
        line === undefined ? (
          <MemoSectionHeader
            key={key}
            heading={label}
            isExpanded={expandedIds.includes(key)}
            toggle={() => toggle(key)}
          />
        ) : (
          <Line key={key} title={label} />
        ),
      )}
    </>
  )

  return (
    <ColumnScroller
      columnWidth={columnWidth}
      inset={SURROUNDING_PADDING}
      labels={labels}
      onMove={(offset) => setFirstColumn(Math.floor(offset / columnWidth))}
    >
      {columns.map((column, index) => (
        <PlainView key={column.columnId} style={{ width: columnWidth, height: headHeight + rows.height }}>
          {index >= first - SPARE_COLUMNS && index <= first + 2 + SPARE_COLUMNS && (
            <>
              <MemoProducts product={column.product} openProduct={openProduct} />
              <PlainView style={{ height: headHeight - TILE_HEIGHT - TILE_MARGIN + rows.above }} />
              <Column column={column} rows={rows.shown} />
            </>
          )}
        </PlainView>
      ))}
    </ColumnScroller>
  )
}
