import { PageContainerMultipleSwr, type PageContainerMultipleSwrProps } from './PageContainerMultipleSwr'
import type { Read } from './pageErrors'

export type PageContainerProps = Omit<PageContainerMultipleSwrProps, 'swrObjectList'> & {
  swr: Read
  /** False holds the loading layout. True alone does not end it, as it does for several reads. */
  isDone?: boolean
}

/** A page that stands on one cached read. */
export const PageContainer = ({ swr, isDone = true, isLoading = false, ...page }: PageContainerProps) => (
  <PageContainerMultipleSwr {...page} swrObjectList={[{ swr }]} isLoading={isLoading || !isDone} />
)
