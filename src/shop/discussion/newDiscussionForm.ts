import { z } from 'zod'
import { REQUIRED_ERROR } from '@/components/inputs/forms'

/** Blanks alone say nothing; otherwise the text is sent as it was written. */
const requiredText = z.string().refine((text) => text.trim() !== '', REQUIRED_ERROR)

export const CreateDiscussionSchema = z.object({
  title: requiredText,
  content: requiredText,
  answerRequested: z.boolean(),
})

export const InitialCreateDiscussionValues = { title: '', content: '', answerRequested: false }
