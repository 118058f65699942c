import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import type { SessionCookies } from '@/api/headers'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import { RequestFailure } from '@/api/RequestFailure'
import type { ExternalServiceCode } from '@/api/records/session'
import { log } from '@/core/log'
import { POPUP } from '@/core/Popup'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import { push } from '@/platform/services/push'
import { googleSignIn } from '@/platform/signIn/google'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { type CustomerNames, createExternalBody } from './externalServices'
import { prepareRegArgs, type RegistrationForm } from './registration'
import { refreshActionOffers, refreshAuthData } from './session'

export type AuthSlice = {
  auth: {
    cookies: SessionCookies
    isLoggedIn: boolean
    isInProgressLogin: boolean
    isInProgressLogout: boolean
    /** Raised with each change of the customer; the address provider resets the order addresses and clears it. */
    shouldResetOrderAddress: boolean
    /** Cookies that the record does not hold stay as they are. */
    setCookies: (cookies: SessionCookies) => void
    login: (login: string, password: string, areOffersDisabled?: boolean) => Promise<ActionResult>
    loginExternal: (token: string, service: ExternalServiceCode, names?: CustomerNames) => Promise<ActionResult>
    /** The customer's own sign-out: when an outside service fails, the customer stays signed in and is told. */
    logout: (shouldCallServer?: boolean, areOffersDisabled?: boolean) => Promise<ActionResult>
    /** The server no longer knows the session, so it ends here as well, whatever the outside services do. */
    endSession: () => Promise<void>
    register: (form: RegistrationForm) => Promise<ActionResult>
    resetShouldResetOrderAddress: () => void
  }
}

const LOGIN_ERROR = 'Přihlášení se nezdařilo. Zkontrolujte údaje a zkuste to, prosím, znovu.'

/** A refused password or an ended session is an answer here and no reason for an automatic sign-out. */
const EXPECTED_STATUSES = [401]

export const clearSession = ({ auth, notifications }: Pick<StoreState, 'auth' | 'notifications'>) => {
  // A guest's addresses stay.
  auth.shouldResetOrderAddress ||= auth.isLoggedIn
  auth.isLoggedIn = false
  auth.isInProgressLogin = false
  auth.isInProgressLogout = false
  auth.cookies = {}
  notifications.isInitialized = false
}

/** Nobody waits for the outside services where the session ends in any case. */
export const leaveOutsideServices = () => {
  for (const leave of [push.logout, googleSignIn.signOut]) {
    leave().catch((failure) => log.error('Could not sign out of an outside service', failure))
  }
}

export const createAuthStateSlice: SliceBuilder<AuthSlice> = (set, get) => {
  const getLogoutError = (failure: unknown) =>
    // The outside services describe their failures in English.
    failure instanceof RequestFailure ? getRequestErrorMessage(failure, POPUP.logoutError) : POPUP.logoutError

  const endServerSession = async () => {
    try {
      await get().makeRequest(REQUEST_API.USER_LOGOUT(), EXPECTED_STATUSES)
    } catch (failure) {
      // A session that has already ended must not keep the customer signed in here.
      if (!(failure instanceof RequestFailure && failure.response?.status === 401)) {
        throw failure
      }
    }
  }

  const setIsInProgressLogin = (isInProgress: boolean) =>
    set(({ auth }) => {
      auth.isInProgressLogin = isInProgress
    })

  const failLogin = (failure?: unknown): ActionResult => {
    setIsInProgressLogin(false)
    return { ...FailEmptyResult, error: getRequestErrorMessage(failure, LOGIN_ERROR) }
  }

  /** `readAgain` gets the environment's address. */
  const openSession = async (definition: RequestApiDef, readAgain: (url: string) => Promise<unknown>) => {
    const { url } = get().environment
    try {
      await get().makeRequest(definition, EXPECTED_STATUSES)
    } catch (failure) {
      return failLogin(failure)
    }
    setIsInProgressLogin(true)
    await readAgain(url)

    // Meanwhile staff may have changed the environment, or the shop may have refused the new session.
    if (get().environment.url !== url || !get().auth.isInProgressLogin) {
      return failLogin()
    }
    set(({ auth }) => {
      auth.isLoggedIn = true
      auth.isInProgressLogin = false
      auth.shouldResetOrderAddress = true
    })
    return SuccessEmptyResult
  }

  const login: AuthSlice['auth']['login'] = (name, password, areOffersDisabled) =>
    openSession({ ...REQUEST_API.USER_LOGIN(), data: { login: name, password } }, (url) =>
      Promise.all([refreshActionOffers(url, areOffersDisabled), refreshAuthData(url)]),
    )

  return {
    auth: {
      cookies: {},
      isLoggedIn: false,
      isInProgressLogin: false,
      isInProgressLogout: false,
      shouldResetOrderAddress: false,
      setCookies: (cookies) =>
        set(({ auth }) => {
          Object.assign(auth.cookies, cookies)
        }),
      login,
      loginExternal: (token, service, names) => {
        setIsInProgressLogin(true)
        const data = createExternalBody(token, service, names)
        return openSession({ ...REQUEST_API.USER_LOGIN_EXTERNAL(), data }, refreshAuthData)
      },
      logout: async (shouldCallServer, areOffersDisabled) => {
        set(({ auth }) => {
          auth.isInProgressLogout = true
        })
        try {
          await push.logout()
          await googleSignIn.signOut()
          if (shouldCallServer) {
            await endServerSession()
          }
        } catch (failure) {
          set(({ auth }) => {
            auth.isInProgressLogout = false
          })
          void log.error('Could not finish logout request due to error', failure)
          return { ...FailEmptyResult, error: getLogoutError(failure) }
        }
        set(clearSession)
        const { url } = get().environment
        await Promise.all([refreshActionOffers(url, areOffersDisabled), refreshAuthData(url)])
        return SuccessEmptyResult
      },
      endSession: async () => {
        const { isLoggedIn } = get().auth
        set(clearSession)
        // Without a customer there is nothing to forget, and reading again could be refused for ever.
        if (isLoggedIn) {
          leaveOutsideServices()
          await refreshAuthData(get().environment.url)
        }
      },
      register: async (form) => {
        try {
          await get().makeRequest({ ...REQUEST_API.USER_REGISTER(), data: prepareRegArgs(form) })
        } catch (failure) {
          void log.error('Registration failed due to error', failure)
          return { ...FailEmptyResult, error: getRequestErrorMessage(failure, 'Registrace se nezdařila') }
        }
        // The account exists whether or not this works.
        await login(form.username, form.password)
        return SuccessEmptyResult
      },
      resetShouldResetOrderAddress: () =>
        set(({ auth }) => {
          auth.shouldResetOrderAddress = false
        }),
    },
  }
}
