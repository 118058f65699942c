import type { ScreenProps } from '@/navigation/routes'
import { useFormPage } from '../useFormPage'
import { DiscussionReportForm } from './DiscussionReportForm'
import { getReportSubject, useReportDiscussion } from './thread'

export const DiscussionReportPage = ({ route }: ScreenProps<'RootDiscussionsReport'>) => {
  const { stockItemId, documentId } = route.params
  return (
    <DiscussionReportForm
      subject={getReportSubject(documentId)}
      {...useFormPage(useReportDiscussion(stockItemId, documentId))}
    />
  )
}
