import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { RegistrationEmailCheck } from '@/api/records/session'
import { useModal } from '@/components/notices/Modal'
import { Template } from '@/components/page/Template'
import { Popup } from '@/core/Popup'
import { FailEmptyResult } from '@/core/results'
import type { ScreenProps } from '@/navigation/routes'
import { useRegister } from '@/state/session/authHooks'
import type { RegistrationForm } from '@/state/session/registration'
import { useStore } from '@/state/store/useStore'
import { SignUpForm } from './SignUpForm'
import { useForwarding } from './useForwarding'

const SignUpContent = ({ toLoginPage }: { toLoginPage: () => void }) => {
  const register = useRegister()
  const duplicateMail = useModal()

  const registerCustomer = async (values: RegistrationForm) => {
    const result = await register(values)
    // The open dialog would cover the message of a refusal.
    duplicateMail.close()
    if (result.ok && !useStore.getState().auth.isLoggedIn) {
      Popup.show('Účet je založen. Nyní se, prosím, přihlaste.', 'LONG')
      toLoginPage()
    }
    return result
  }

  const checkAndRegister = async (values: RegistrationForm) => {
    let answer: RegistrationEmailCheck | undefined
    try {
      answer = await makeRequest(REQUEST_API.CHECK_REGISTRATION_EMAIL(values.email))
    } catch (failure) {
      Popup.show(getRequestErrorMessage(failure, 'Registrace se nezdařila'))
      return FailEmptyResult
    }
    if (answer?.emailRegistered === true) {
      duplicateMail.open()
      return FailEmptyResult
    }
    return registerCustomer(values)
  }

  return (
    <Template fullscreen scrollable>
      <SignUpForm
        onSubmit={checkAndRegister}
        onSubmitDuplicateMail={registerCustomer}
        duplicateMail={duplicateMail}
        toLoginPage={() => {
          duplicateMail.close()
          toLoginPage()
        }}
      />
    </Template>
  )
}

/** Opened above a page that needs a signed-in customer, and leads back to it. */
export const RootSignUpPage = ({ navigation, route }: ScreenProps<'RootSignUp'>) => {
  useForwarding(route.params)
  return <SignUpContent toLoginPage={() => navigation.navigate('RootSignIn', route.params)} />
}

/** The account's own registration: once a customer is signed in, the account takes its place. */
export const UserSignUpPage = ({ navigation }: ScreenProps<'UserSignUp'>) => (
  <SignUpContent toLoginPage={() => navigation.navigate('UserSignIn')} />
)
