import type { ScreenProps } from '@/navigation/routes'
import { useFormPage } from '@/shop/signIn/formPage'
import { DiscussionReportForm } from './DiscussionReportForm'
import { useReportDiscussion } from './thread'

export const DiscussionReportPage = ({ route }: ScreenProps<'RootDiscussionsReport'>) => {
  const { stockItemId, documentId } = route.params
  return <DiscussionReportForm {...useFormPage(useReportDiscussion(stockItemId, documentId))} />
}
