import type { PropsWithChildren } from 'react'
import { LoadingLayout } from '@/components/LoadingLayout'
import { Error as ErrorPage, type PageError } from '@/components/pageErrors'
import { ViewWithBackground } from '@/components/ViewWithBackground'

type ListingLayoutProps = PropsWithChildren<{
  isDone: boolean
  errors: PageError[]
  reload: () => Promise<unknown>
}>

/** Around a list of products: loading and failure. What has arrived is shown at once, without fading in. */
export const ListingLayout = ({ isDone, errors, reload, children }: ListingLayoutProps) => (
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
