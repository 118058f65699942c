import { useLeaving } from '@/components/page/useLeaving'
import { Popup } from '@/core/Popup'
import { handleResponse, type StatusResult } from '@/core/results'
import { useSigningIn } from '@/shop/discussion/useSigningIn'
import { useIsLoggedIn } from '@/state/session/authHooks'

// For pages on which anybody may write, but only a signed-in customer can send. The sign-in lies above the form, so what
// was typed is still there afterwards.

/** Sends the form and leaves the page, or says why it failed. A customer whose session has ended signs in first. */
export const useFormPage = <Values>(send: (values: Values) => Promise<StatusResult>, doneText?: string) => {
  const isLoggedIn = useIsLoggedIn()
  const signIn = useSigningIn()
  const leave = useLeaving()

  const onSubmit = async (values: Values) => {
    if (!isLoggedIn) {
      signIn()
      return
    }
    const finish = () => {
      leave()
      if (doneText) Popup.show(doneText)
    }
    handleResponse(await send(values), finish, Popup.show)
  }

  return { onSubmit, onBlueBoxPress: signIn }
}
