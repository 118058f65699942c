/** Of the bar with the price, without the edge below it that no control may use. */
export const PRICE_HEIGHT = 70

export const DETAIL_PRODUCT_PAGE_PADDING = { top: 0, horizontal: 0, bottom: PRICE_HEIGHT }
