export type TechQuestionProductRecord = {
  id: string
  name: string
  thumbUrl: string
  normalPrice: number
  productCode: string
  averageRatingInPercent: number
  ratingsCount: number
  numberOfComments: number
  currentUserReviewId?: string
  availability: string
  preferredStoreName: string
  preferredStoreAvailability: string
}

export type TechQuestionSearchBody = { query: string }
export type TechQuestionProductSearchBody = TechQuestionSearchBody & { stockItemId: string }

export type TechQuestionReviewHit = {
  id: string
  created: number
  author: { alias: string }
  rating: { percent: number }
  pros: string[]
  cons: string[]
  content: string
}

export type TechQuestionDiscussionHit = {
  id: string
  title: string
  content: string
  created: number
  author: { alias: string }
  reactionsCount: number
}
