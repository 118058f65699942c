import { CACHED_API } from '@/api/CACHED_API'
import type { SessionCookies } from '@/api/calls/headers'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import { getFailureKind } from '@/api/RequestFailure'
import type { ExternalServiceCode } from '@/api/records/session'
import { reread } from '@/api/reread'
import { log } from '@/core/log'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import { push } from '@/platform/services/push'
import { facebookSignIn } from '@/platform/signIn/facebook'
import { googleSignIn } from '@/platform/signIn/google'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { hasSession } from '../store/savedCookies'
import { type CustomerNames, createExternalBody } from './externalServices'
import { forgetCustomerReads, keepOfShop, NOBODY, readForNewCustomer } from './forgetting'
import { prepareRegArgs, type RegistrationForm } from './registration'

export type AuthSlice = {
  auth: {
    cookies: SessionCookies
    isLoggedIn: boolean
    /** The shop has begun another session by itself, and has not said yet whether it still knows the customer. */
    isDoubtful: boolean
    isInProgressLogin: boolean
    /** Raised with each change of the customer; the address provider resets the order addresses and clears it. */
    shouldResetOrderAddress: boolean
    /** Raised when somebody else than the last customer signs in: nobody may find what another person has typed. */
    personNumber: number
    /** Cookies that the record does not hold stay as they are. */
    setCookies: (cookies: SessionCookies) => void
    login: (login: string, password: string) => Promise<ActionResult>
    loginExternal: (token: string, service: ExternalServiceCode, names?: CustomerNames) => Promise<ActionResult>
    /** The customer's own sign-out. It counts at once; the shop hears of it afterwards. */
    logout: () => void
    /**
     * Every session ends here: nothing of the customer's stays. Changes that must not be seen apart from that go into
     * the same update. Settled when the guest's basket has been read.
     */
    endSession: (changeMore?: (state: StoreState) => void) => Promise<void>
    register: (form: RegistrationForm) => Promise<ActionResult>
    resetShouldResetOrderAddress: () => void
  }
}

const LOGIN_ERROR = 'Přihlášení se nezdařilo. Zkontrolujte údaje a zkuste to, prosím, znovu.'

/** A refused password or an ended session is an answer here and no reason for an automatic sign-out. */
const EXPECTED_STATUSES = [401]

/** The session has ended by then, so nobody waits for them. */
const leaveOutsideServices = () => {
  for (const leave of [push.logout, googleSignIn.signOut, facebookSignIn.signOut]) {
    leave().catch((failure) => log.error('Could not sign out of an outside service', failure))
  }
}

export const createAuthStateSlice: SliceBuilder<AuthSlice> = (set, get, store) => {
  /** Who signed in last: empty when nobody can tell. Never stored, since it would outlast the sign-out. */
  let lastLogin: string | null = null
  let signingIn: Promise<ActionResult> | undefined

  const endServerSession = async (formerCookies: SessionCookies) => {
    try {
      await get().getResponse(REQUEST_API.USER_LOGOUT(), EXPECTED_STATUSES, formerCookies)
    } catch (failure) {
      // It may have ended there before.
      if (getFailureKind(failure) !== 'signedOut') {
        void log.error('The shop still keeps the session', failure)
      }
    }
  }

  const change = (changes: Partial<AuthSlice['auth']>) =>
    set(({ auth }) => {
      Object.assign(auth, changes)
    })

  const failLogin = (failure?: unknown): ActionResult => {
    change({ isInProgressLogin: false })
    return { ...FailEmptyResult, error: getRequestErrorMessage(failure, LOGIN_ERROR) }
  }

  const sendLogin = async (definition: RequestApiDef, login: string): Promise<ActionResult> => {
    if (get().sentOrder.record && !get().auth.isLoggedIn) {
      // Only now can the guest's own basket still tell that an order without an answer exists.
      await reread(CACHED_API.CART)
    }
    try {
      // The status decides: the session's cookies are taken over whatever the body holds.
      await get().getResponse(definition, EXPECTED_STATUSES)
    } catch (failure) {
      return failLogin(failure)
    }
    // The sign-in page of a public network answers in the shop's place, and brings no session.
    if (!hasSession(get().auth.cookies)) {
      return failLogin()
    }
    forgetCustomerReads()
    // At once, because the cookies are here: ended now, the application would come back as a guest with this session.
    set((state) => {
      if (state.auth.isLoggedIn) {
        Object.assign(state, keepOfShop(state, store.getInitialState()))
      }
      if (lastLogin !== null && (!login || login !== lastLogin)) {
        state.auth.personNumber += 1
      }
      Object.assign(state.auth, {
        isLoggedIn: true,
        isDoubtful: false,
        isInProgressLogin: false,
        shouldResetOrderAddress: true,
      })
    })
    lastLogin = login
    void readForNewCustomer()
    return SuccessEmptyResult
  }

  /**
   * The form, the outside services and the registration can all be under way together. Two sign-ins that cross would leave
   * the guest's basket in the wrong account, so who comes second gets the outcome of the first.
   */
  const openSession = (definition: RequestApiDef, login = '') => {
    signingIn ??= sendLogin(definition, login).finally(() => {
      signingIn = undefined
    })
    return signingIn
  }

  const login: AuthSlice['auth']['login'] = (name, password) =>
    openSession({ ...REQUEST_API.USER_LOGIN(), data: { login: name, password } }, name)

  return {
    auth: {
      ...NOBODY,
      shouldResetOrderAddress: false,
      personNumber: 0,
      setCookies: (cookies) =>
        set(({ auth }) => {
          const isNewSession = !!cookies.JSESSIONID && cookies.JSESSIONID !== auth.cookies.JSESSIONID
          auth.isDoubtful ||= isNewSession && auth.isLoggedIn
          auth.cookies = { ...auth.cookies, ...cookies }
        }),
      login,
      loginExternal: (token, service, names) => {
        change({ isInProgressLogin: true })
        return openSession({ ...REQUEST_API.USER_LOGIN_EXTERNAL(), data: createExternalBody(token, service, names) })
      },
      logout: () => {
        const { cookies } = get().auth
        void get().auth.endSession()
        void endServerSession(cookies)
      },
      endSession: async (changeMore) => {
        const { isLoggedIn } = get().auth
        if (isLoggedIn) {
          lastLogin ??= ''
          forgetCustomerReads()
        }
        set((state) => {
          if (isLoggedIn) {
            Object.assign(state, keepOfShop(state, store.getInitialState()))
            state.auth.shouldResetOrderAddress = true
          }
          Object.assign(state.auth, NOBODY)
          changeMore?.(state)
        })
        // For a guest nothing changes, and reading again could be refused for ever.
        if (isLoggedIn) {
          leaveOutsideServices()
          await readForNewCustomer()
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
      resetShouldResetOrderAddress: () => change({ shouldResetOrderAddress: false }),
    },
  }
}
