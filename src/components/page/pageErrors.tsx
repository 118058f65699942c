import { NavigationContext } from '@react-navigation/native'
import { type PropsWithChildren, useContext, useState } from 'react'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { getFailureKind, RequestFailure } from '@/api/RequestFailure'
import { POPUP } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { useIsLoggedIn, useLogout } from '@/state/session/authHooks'
import { Button } from '../buttons/Button'
import { ErrorComponent } from './ErrorComponent'
import { Template } from './Template'

export type PageError = {
  is: boolean
  title?: string
  text?: string
  /** Absent: no button. */
  buttonText?: string
  /** Absent: the page's own handler, a reload. */
  onPress?: () => unknown
}

/** What the page containers need of a cached read. */
export type Read = {
  data?: unknown
  error?: unknown
  isValidating: boolean
  mutate: () => Promise<unknown>
}

export type PageErrorTexts = { MissingInfo?: string; Empty?: string }

/** An empty list is an answer: the screen shows its empty state. A body without anything in it is none. */
const hasAnswer = ({ data }: Read) => isDefined(data)

export const isUnanswered = (read: Read) => !hasAnswer(read) && !read.error && !read.isValidating

/** There is no answer, and no new attempt is under way. */
export const hasFailed = (read: Read) => !hasAnswer(read) && !!read.error && !read.isValidating

export const checkIsDone = (read: Read, isDone = true, isLoading = false) =>
  isDone && !isLoading && (hasAnswer(read) || !read.isValidating)

export const TRY_AGAIN = 'Opakovat'

/** Only the shop has texts for customers. Those of other errors are English and technical. */
const getFailureText = (failure: unknown, missingInfo?: string) =>
  (failure instanceof RequestFailure ? getRequestErrorMessage(failure, missingInfo) : missingInfo) || undefined

/** The messages for a read that failed without data. The first active one is shown. Guests have no `signOut`. */
export const getMistakes = (read: Read, signOut?: () => unknown, texts?: PageErrorTexts): PageError[] => {
  const failure = hasAnswer(read) ? undefined : read.error
  const kind = failure && getFailureKind(failure)
  return [
    {
      is: kind === 'signedOut',
      text: POPUP.authError,
      buttonText: signOut ? 'Odhlásit se' : TRY_AGAIN,
      onPress: signOut,
    },
    { is: kind === 'offline', text: POPUP.networkError, buttonText: TRY_AGAIN },
    { is: !!failure, text: getFailureText(failure, texts?.MissingInfo), buttonText: TRY_AGAIN },
  ]
}

/** Undefined for a guest, who has nothing to sign out of. */
export const useSignOut = () => {
  const logout = useLogout()
  return useIsLoggedIn() ? logout : undefined
}

export const useMistakes = (read: Read, texts?: PageErrorTexts) => getMistakes(read, useSignOut(), texts)

/**
 * The customer's own reads lose their key when an automatic sign-out comes: neither data nor a failure will ever
 * arrive, and trying again would not help.
 */
export const useSignedOutError = (reads: Read[], isForCustomers = false): PageError => {
  const isLoggedIn = useIsLoggedIn()
  const navigation = useContext(NavigationContext)
  const [wasLoggedIn, setWasLoggedIn] = useState(isLoggedIn)
  if (isLoggedIn && !wasLoggedIn) {
    setWasLoggedIn(true)
  }

  return {
    is: (wasLoggedIn || isForCustomers) && !isLoggedIn && reads.some(isUnanswered),
    title: 'Nejste přihlášeni',
    text: 'Pro zobrazení této stránky se prosím přihlaste.',
    buttonText: 'Přihlásit se',
    onPress: () => navigation?.navigate('RootSignIn'),
  }
}

type ErrorProps = PropsWithChildren<{ errors?: PageError[]; onButtonPress?: () => unknown }>

const ErrorPage = ({ errors, onButtonPress, children }: ErrorProps) => {
  const error = errors?.find(({ is }) => is)
  if (!error) {
    return children
  }
  const { title, text, buttonText, onPress = onButtonPress } = error
  return (
    <Template scrollable={false}>
      <ErrorComponent title={title} text={text}>
        {buttonText && onButtonPress && <Button onPress={() => void onPress?.()}>{buttonText}</Button>}
      </ErrorComponent>
    </Template>
  )
}

/** The error page of the first active entry, else the content. */
export { ErrorPage as Error }
