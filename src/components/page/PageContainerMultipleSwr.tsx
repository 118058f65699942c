import { Layout } from './LoadingLayout'
import {
  checkIsDone,
  Error as ErrorPage,
  getMistakes,
  isUnanswered,
  type PageError,
  type PageErrorTexts,
  type Read,
  TRY_AGAIN,
  useSignedOutError,
  useSignOut,
} from './pageErrors'
import { Template, type TemplateProps } from './Template'

export type SwrObj = {
  swr: Read
  /** The page does not wait for it. */
  isDynamic?: boolean
  /** A failure of this read never makes an error page. */
  isOnlyWarning?: boolean
}

export const checkIsDoneCallback = (isDone: boolean, { swr, isDynamic }: SwrObj) =>
  isDone && (!!isDynamic || checkIsDone(swr))

export const getErrorsFromSwrObjList = (list: SwrObj[], signOut?: () => unknown, texts?: PageErrorTexts) =>
  list.filter(({ isOnlyWarning }) => !isOnlyWarning).flatMap(({ swr }) => getMistakes(swr, signOut, texts))

export const onRefreshMapper = ({ swr }: SwrObj) => swr.mutate()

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

export type PageContainerMultipleSwrProps = Omit<TemplateProps, 'onRefresh'> & {
  swrObjectList: SwrObj[]
  /** The screen's own entries. They come before those of the reads. */
  errors?: PageError[]
  errorTexts?: PageErrorTexts
  showErrors?: boolean
  /** True shows the page even if reads are missing. */
  isDone?: boolean
  /** True while a read still waits to learn what to ask for: a read that does not run counts as failed. */
  isLoading?: boolean
  /** A guest is asked to sign in, because nothing is read for one. */
  isForCustomers?: boolean
  /** False switches pull-to-refresh off. A pull always reloads the reads. */
  onRefresh?: (() => unknown) | boolean
}

/** A page that stands on cached reads: loading, failure and reload are its business. */
export const PageContainerMultipleSwr = ({
  swrObjectList,
  errors = [],
  errorTexts,
  showErrors = true,
  isDone = false,
  isLoading = false,
  isForCustomers,
  onRefresh,
  ...template
}: PageContainerMultipleSwrProps) => {
  const needed = swrObjectList.flatMap(({ swr, isDynamic, isOnlyWarning }) => (isDynamic || isOnlyWarning ? [] : swr))
  const signOut = useSignOut()
  const signedOut = useSignedOutError(needed, isForCustomers)
  // A read that ended without an answer, or never began.
  const unanswered = { is: !isDone && needed.some(isUnanswered), buttonText: TRY_AGAIN }
  const reload = () => Promise.all(swrObjectList.map(onRefreshMapper))
  const isRefreshable = onRefresh === undefined ? template.scrollable : onRefresh
  const isEveryReadDone = swrObjectList.reduce(checkIsDoneCallback, true)

  return (
    <Layout isDone={((isDone || isEveryReadDone) && !isLoading) || signedOut.is} animate={template.animate}>
      <Page
        {...template}
        errors={[...errors, signedOut, ...getErrorsFromSwrObjList(swrObjectList, signOut, errorTexts), unanswered]}
        showErrors={showErrors}
        onErrorButtonPress={reload}
        onRefresh={isRefreshable ? reload : undefined}
      />
    </Layout>
  )
}
