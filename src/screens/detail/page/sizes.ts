/** The height of the price bar, without the safe area below it. */
export const PRICE_HEIGHT = 70

export const DETAIL_PRODUCT_PAGE_PADDING = { top: 0, horizontal: 0, bottom: PRICE_HEIGHT }
