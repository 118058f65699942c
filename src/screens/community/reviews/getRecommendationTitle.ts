const isRecommended = (percent?: number | null) => typeof percent !== 'number' || percent >= 50

/** What a review's rating, in percent, says of the product. */
export const getRecommendationTitle = (percent?: number | null) =>
  isRecommended(percent) ? 'doporučuje produkt' : 'nedoporučuje produkt'

/** What the author himself reads of his rating. */
export const getOwnRecommendationTitle = (percent?: number | null) =>
  isRecommended(percent) ? 'Doporučuji produkt' : 'Nedoporučuji produkt'
