import { SYSTEM } from '@/core/system'

/** Of the bar with the price. */
export const PRICE_HEIGHT = SYSTEM.isIos ? 100 : 70

export const DETAIL_PRODUCT_PAGE_PADDING = { top: 0, horizontal: 0, bottom: SYSTEM.isIos ? 65 : PRICE_HEIGHT }

/** How far the bar reaches below the page of an iPhone, whose lower edge no control may use. */
export const BAR_SINKING = SYSTEM.isIos ? 35 : 0
