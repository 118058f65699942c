import { sizes } from '@/theme/tokens'

// Every row has its height, so the rows of all columns stand side by side without being measured.

export const SURROUNDING_PADDING = sizes.screenHorizontalPadding
/** Two columns fill the screen. */
export const COLUMN_WIDTH = sizes.device.width / 2 - SURROUNDING_PADDING
/** On a narrow phone it keeps a distance from the button of the next column. */
export const ADD_BUTTON_WIDTH = Math.min(142, COLUMN_WIDTH - 16)
/** Beside the texts of a tile. */
export const TILE_PADDING = Math.min(18, (COLUMN_WIDTH - ADD_BUTTON_WIDTH) / 2)
export const TILE_HEIGHT = 278
export const TILE_MARGIN = 20
export const DIFF_CHECK_HEIGHT = 40
export const SECTION_HEADER_HEIGHT = 45
export const TITLE_HEIGHT = 28
export const VALUE_HEIGHT = 55
