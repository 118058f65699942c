import { Layout } from './LoadingLayout'
import {
  checkIsDone,
  Error as ErrorPage,
  type PageError,
  type Read,
  useMistakes,
  useSignedOutError,
} from './pageErrors'
import { Template, type TemplateProps } from './Template'

type PageProps = TemplateProps & {
  errors?: PageError[]
  showErrors?: boolean
  onErrorButtonPress?: () => unknown
}

export const Page = ({ errors, showErrors, onErrorButtonPress, ...template }: PageProps) => {
  const page = <Template {...template} />
  return showErrors ? (
    <ErrorPage errors={errors} onButtonPress={onErrorButtonPress}>
      {page}
    </ErrorPage>
  ) : (
    page
  )
}

export type PageContainerProps = Omit<TemplateProps, 'onRefresh'> & {
  swr: Read
  /** The screen's own entries. They come before those of the read. */
  errors?: PageError[]
  showErrors?: boolean
  isDone?: boolean
  isLoading?: boolean
  /** A guest is asked to sign in, because nothing is read for one. */
  isForCustomers?: boolean
  /** False switches pull-to-refresh off. A pull always reloads the read. */
  onRefresh?: (() => unknown) | boolean
}

/** A page that stands on one cached read: loading, failure and reload are its business. */
export const PageContainer = ({
  swr,
  errors = [],
  showErrors = true,
  isDone,
  isLoading,
  isForCustomers,
  onRefresh,
  ...template
}: PageContainerProps) => {
  const mistakes = useMistakes(swr)
  const signedOut = useSignedOutError([swr], isForCustomers)
  const reload = () => swr.mutate()
  const isRefreshable = onRefresh === undefined ? template.scrollable : onRefresh

  return (
    <Layout isDone={checkIsDone(swr, isDone, isLoading) || signedOut.is}>
      <Page
        {...template}
        errors={[...errors, ...mistakes, signedOut]}
        showErrors={showErrors}
        onErrorButtonPress={reload}
        onRefresh={isRefreshable ? reload : undefined}
      />
    </Layout>
  )
}
