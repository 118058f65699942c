import { z } from 'zod'
import { PossibleValidationErrors, prepareTestPossibleError, REQUIRED_ERROR } from '@/components/forms/forms'

export const REPORT_REASONS = [
  { id: 'INAPPROPRIATE_CONTENT', title: 'Nevhodný/nerelevantní obsah' },
  { id: 'INCORRECT_INFORMATION', title: 'Nepřesné či špatné informace' },
  { id: 'COPYRIGHT_PROTECTED_CONTENT', title: 'Autorsky chráněný obsah' },
  { id: 'DUPLICATE', title: 'Duplicitní obsah' },
  { id: 'OTHER', title: 'Jiný' },
]

const requiredText = z.string().min(1, REQUIRED_ERROR)

const checkEmail = z
  .string()
  .trim()
  .max(40, 'Přilíš dlouhé, maximum je 40 znaků')
  .min(1, REQUIRED_ERROR)
  .superRefine(prepareTestPossibleError(PossibleValidationErrors.email))

export const CreateReportSchema = z.object({
  changeCause: requiredText,
  message: requiredText,
  // Checked without the blanks around it, but sent as it was written.
  email: z.string().superRefine((email, { addIssue }) => {
    const issue = checkEmail.safeParse(email).error?.issues[0]
    if (issue) {
      addIssue({ code: 'custom', message: issue.message })
    }
  }),
})

export const InitialCreateReportValues = { changeCause: '', message: '', email: '' }
