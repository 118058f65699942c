/** What a review's rating, in percent, says of the product. */
export const getRecommendationTitle = (percent?: number | null) =>
  typeof percent === 'number' && percent < 50 ? 'nedoporučuje produkt' : 'doporučuje produkt'
