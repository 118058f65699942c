import { useLogout } from '@/state/session/authHooks'
import { Layout } from './LoadingLayout'
import { Page } from './PageContainer'
import { checkIsDone, getMistakes, type Read, useSignedOutError } from './pageErrors'
import type { TemplateProps } from './Template'

export type SwrObj = {
  swr: Read
  /** The page does not wait for it. */
  isDynamic?: boolean
  /** Its failures never make an error page. */
  isOnlyWarning?: boolean
}

export const checkIsDoneCallback = (isDone: boolean, { swr, isDynamic }: SwrObj) =>
  isDone && (!!isDynamic || checkIsDone(swr))

export const getErrorsFromSwrObjList = (list: SwrObj[], signOut: () => unknown) =>
  list.filter(({ isOnlyWarning }) => !isOnlyWarning).flatMap(({ swr }) => getMistakes(swr, signOut))

export const onRefreshMapper = ({ swr }: SwrObj) => swr.mutate()

type PageContainerMultipleSwrProps = Omit<TemplateProps, 'onRefresh'> & {
  swrObjectList: SwrObj[]
  showErrors?: boolean
  /** True makes the page done by itself. */
  isDone?: boolean
  isLoading?: boolean
}

/** A page that stands on several cached reads. */
export const PageContainerMultipleSwr = ({
  swrObjectList,
  showErrors = true,
  isDone = false,
  isLoading = false,
  ...template
}: PageContainerMultipleSwrProps) => {
  const signOut = useLogout()
  const needed = swrObjectList.filter(({ isDynamic, isOnlyWarning }) => !isDynamic && !isOnlyWarning)
  const signedOut = useSignedOutError(needed.map(({ swr }) => swr))
  const reload = () => Promise.all(swrObjectList.map(onRefreshMapper))
  const isEveryReadDone = swrObjectList.reduce(checkIsDoneCallback, true)

  return (
    <Layout isDone={((isDone || isEveryReadDone) && !isLoading) || signedOut.is}>
      <Page
        {...template}
        errors={[...getErrorsFromSwrObjList(swrObjectList, signOut), signedOut]}
        showErrors={showErrors}
        onErrorButtonPress={reload}
        onRefresh={template.scrollable ? reload : undefined}
      />
    </Layout>
  )
}
