import { PageContainerMultipleSwr, type PageContainerMultipleSwrProps } from './PageContainerMultipleSwr'
import type { Read } from './pageErrors'

export type PageContainerProps = Omit<PageContainerMultipleSwrProps, 'swrObjectList'> & {
  swr: Read
  /** False keeps the loading animation. True has no effect of its own: the read has to be there, too. */
  isDone?: boolean
}

/** A page that stands on one cached read. */
export const PageContainer = ({ swr, isDone = true, isLoading = false, ...page }: PageContainerProps) => (
  <PageContainerMultipleSwr {...page} swrObjectList={[{ swr }]} isLoading={isLoading || !isDone} />
)
