import type { PriceHistoryPoint } from '@/api/records/productDetail'
import { TimeUtils } from '@/core/TimeUtils'
import { getPriceAdvanced } from '@/shop/product/price'

export const CHART_HEIGHT = 300
/** How much of the line's length each price takes. The last unit of it is the step to the next price. */
const STEP = 50
const AXIS_SEGMENTS = 4
/** How far below the lowest price the axis begins. */
const FLOOR_OFFSET = 100
/** The room around the line: the prices stand on its left, the dates under it. */
const FRAME = { left: 64, top: 16, bottom: 56 }

type Mark = { y: number; text: string }
export type PriceDot = { x: number; y: number; price: string; date: string }
export type PriceLine = {
  width: number
  /** Where the axes cross. */
  origin: { x: number; y: number }
  /** The corners of the line, as a drawn path. */
  path: string
  dots: PriceDot[]
  marks: Mark[]
}

/** Zero is a price like any other here. */
export const formatYLabel = (price: number) => getPriceAdvanced({ price, zeroResult: 'NUMBER' }) ?? ''

/** Lays out the history of a price: every price holds until the next one, and the last runs on for a while. */
export const createPriceLine = (points: PriceHistoryPoint[], leastWidth: number): PriceLine => {
  const tail = points.length < 5 ? 10 : 20
  const length = STEP * Math.max(0, points.length - 1) + 1 + tail
  const width = Math.max(leastWidth, length)
  const origin = { x: FRAME.left, y: CHART_HEIGHT - FRAME.bottom }

  const prices = points.map(({ price }) => price)
  const highest = Math.max(1, ...prices)
  const floor = Math.max(0, Math.min(...prices, highest) - FLOOR_OFFSET)
  const getX = (position: number) => origin.x + (position * (width - origin.x)) / length
  const getY = (price: number) =>
    origin.y - ((price - floor) / (highest - floor)) * (CHART_HEIGHT - FRAME.top - FRAME.bottom)

  const corners = prices.flatMap((price, index) => {
    const start = STEP * index
    const end = start + (index === prices.length - 1 ? tail : STEP - 1)
    return [start, end].map((position) => `${getX(position)} ${getY(price)}`)
  })

  return {
    width,
    origin,
    path: corners.length > 0 ? `M${corners.join('L')}` : '',
    dots: points.map(({ price, time }, index) => ({
      x: getX(STEP * index),
      y: getY(price),
      price: formatYLabel(price),
      date: TimeUtils.getLocalDate(time),
    })),
    marks: Array.from({ length: prices.length > 0 ? AXIS_SEGMENTS + 1 : 0 }, (_, index) => {
      const price = floor + ((highest - floor) * index) / AXIS_SEGMENTS
      return { y: getY(price), text: formatYLabel(price) }
    }),
  }
}
