import { useFrame } from '@/platform/frame/frame'
import { sizes } from '@/theme/tokens'

// Every row has its height, so the rows of all columns stand side by side without being measured.

export const SURROUNDING_PADDING = sizes.screenHorizontalPadding
export const TILE_HEIGHT = 278
export const TILE_MARGIN = 20
export const DIFF_CHECK_HEIGHT = 40
export const SECTION_HEADER_HEIGHT = 45
export const TITLE_HEIGHT = 28
export const VALUE_HEIGHT = 55

/** Two columns fill the screen. */
export const useColumnWidth = () => useFrame().width / 2 - SURROUNDING_PADDING

export const getTileWidths = (columnWidth: number) => {
  // On a narrow phone, the button keeps a distance from that of the next column.
  const button = Math.min(142, columnWidth - 16)
  return { button, padding: Math.min(18, (columnWidth - button) / 2) }
}
