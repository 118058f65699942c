import type { PagedResponse } from '../paging'
import type { ProductListItem } from './product'

export type ReviewRecord = {
  id: string
  createdDate: number
  alias: string
  title: string
  reviewResultInPercent: number
  /** 0.5 to 5 in steps of 0.5. */
  reviewResultInStars: number
  pros: string[]
  cons: string[]
  content: string
  product: ProductListItem
  canVote?: boolean
  currentUserVote?: string
  discussionEnabled?: boolean
  editable?: boolean
  photos?: string[]
  votesPositive?: number
  votesNegative?: number
}

export type ProductReviewsRecord = PagedResponse<ReviewRecord> & {
  averageRatingInPercent: number
  ratingsCount: number
  /** For each star count, how many ratings gave it. */
  histogram: Record<'5' | '4' | '3' | '2' | '1', number>
}

export type ReviewBody = Pick<ReviewRecord, 'title' | 'pros' | 'cons' | 'content' | 'reviewResultInStars'>

export type CreatedReview = { id: string }
