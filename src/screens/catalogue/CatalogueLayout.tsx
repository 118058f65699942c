import type { PropsWithChildren } from 'react'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { checkIsDone, Error as ErrorPage, type PageError, type Read, useMistakes } from '@/components/page/pageErrors'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'

type CatalogueLayoutProps = PropsWithChildren<{
  isDone: boolean
  errors: PageError[]
  reload: () => Promise<unknown>
}>

/** Loading and failure as on every page. But what has arrived stands there at once: fading in would take longest. */
export const CatalogueLayout = ({ isDone, errors, reload, children }: CatalogueLayoutProps) => (
  <ViewWithBackground>
    {isDone ? (
      <ErrorPage errors={errors} onButtonPress={reload}>
        {children}
      </ErrorPage>
    ) : (
      <LoadingLayout hasDelay />
    )}
  </ViewWithBackground>
)

/** The same for a page that stands on one read. */
export const ReadLayout = ({ read, children }: PropsWithChildren<{ read: Read }>) => (
  <CatalogueLayout isDone={checkIsDone(read)} errors={useMistakes(read)} reload={read.mutate}>
    {children}
  </CatalogueLayout>
)
