import { z } from 'zod'
import { getRecords } from '@/api/getRecords'
import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import { Message } from '@/components/forms/forms'

/** Only the text is required. The other fields are sent as they were written. */
export const newReviewValidationSchema: z.ZodType<ReviewBody, ReviewBody> = z.object({
  title: z.string(),
  pros: z.array(z.string()),
  cons: z.array(z.string()),
  content: z.string().refine((text) => text.trim() !== '', Message.required),
  reviewResultInStars: z.number(),
})

export const initialNewReviewValues: ReviewBody = {
  title: '',
  pros: [],
  cons: [],
  content: '',
  reviewResultInStars: 5,
}

/** What can be changed of a review. The shop may leave out what its author has not filled in. */
export const getReviewValues = ({ title, pros, cons, content, reviewResultInStars }: ReviewRecord): ReviewBody => ({
  title: title ?? '',
  pros: getRecords(pros),
  cons: getRecords(cons),
  content: content ?? '',
  reviewResultInStars: reviewResultInStars || initialNewReviewValues.reviewResultInStars,
})
