import { CACHED_API } from '@/api/CACHED_API'
import type { SessionCookies } from '@/api/calls/headers'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import { getFailureKind, RequestFailure } from '@/api/RequestFailure'
import type { ExternalServiceCode } from '@/api/records/session'
import type { UserData } from '@/api/records/user'
import { reread } from '@/api/reread'
import { getFingerprint } from '@/core/fingerprint'
import { log } from '@/core/log'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { isFullFilledString } from '@/core/texts'
import { toast } from '@/platform/dialogs/toast'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { type CustomerNames, createExternalBody } from './externalServices'
import { forgetCustomerReads, keepForNextCustomer, NO_SESSION, readForNewCustomer } from './forgetting'
import { settleGuestBasket } from './guestBasket'
import { leaveOutsideServices } from './leaveOutsideServices'
import { prepareRegArgs, type RegistrationForm } from './registration'

export type AuthSlice = {
  auth: {
    cookies: SessionCookies
    isLoggedIn: boolean
    /** The shop has begun another session by itself, and has not said yet whether it still knows the customer. */
    isDoubtful: boolean
    isInProgressLogin: boolean
    /** The shop has accepted a sign-in, and has not said yet whose it is. */
    isSigningIn: boolean
    /**
     * The fingerprint of the customer who was signed in last. After a session that ended by itself it stays until the
     * application ends, to recognise him when he comes back. Empty when his record could not be read. Null when no former
     * customer can have left texts behind, as after his own sign-out: what a guest has typed is then his own.
     */
    customer: string | null
    /** Raised with each change of the customer; the address provider resets the order addresses and clears it. */
    shouldResetOrderAddress: boolean
    /** Raised when somebody else than the last customer may hold the phone: nobody may find what another person has typed. */
    personNumber: number
    /** Cookies that the record does not hold stay as they are. */
    setCookies: (cookies: SessionCookies) => void
    login: (login: string, password: string) => Promise<ActionResult>
    loginExternal: (token: string, service: ExternalServiceCode, names?: CustomerNames) => Promise<ActionResult>
    /** The customer's own sign-out. It counts at once; the shop hears of it afterwards. */
    logout: () => void
    /**
     * Ends the session, whatever the reason: nothing of the customer's stays. `changeMore` makes further changes in the same
     * update, so that nobody sees the one without the other. Settled when the guest's basket has been read.
     */
    endSession: (changeMore?: (state: StoreState) => void) => Promise<void>
    register: (form: RegistrationForm) => Promise<ActionResult>
    resetShouldResetOrderAddress: () => void
    /** The signed-in customer's record was read. */
    noteCustomer: (record: Pick<UserData, 'email'>) => void
  }
}

const LOGIN_ERROR = 'Přihlášení se nezdařilo. Zkontrolujte údaje a zkuste to, prosím, znovu.'

/** A refused password or an ended session is an answer here and no reason for an automatic sign-out. */
const EXPECTED_STATUSES = [401]

const READ_CUSTOMER: RequestApiDef<UserData> = { url: 'user/data', method: 'GET', timeout: 10 * TimeUtils.second }

const getCustomer = (record?: Partial<Pick<UserData, 'email'>>) =>
  isFullFilledString(record?.email) ? getFingerprint(record.email.toLowerCase()) : ''

export const createAuthStateSlice: SliceBuilder<AuthSlice> = (set, get, store) => {
  let signingIn: Promise<ActionResult> | undefined

  const endServerSession = async (formerCookies: SessionCookies) => {
    try {
      await get().getResponse(REQUEST_API.USER_LOGOUT(), EXPECTED_STATUSES, formerCookies)
    } catch (failure) {
      // The shop may have ended the session before.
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
    change({ isInProgressLogin: false, isSigningIn: false })
    return { ...FailEmptyResult, error: getRequestErrorMessage(failure, LOGIN_ERROR) }
  }

  const getSessionCookies = () => {
    const { JSESSIONID, envelopeContextId } = get().auth.cookies
    return [JSESSIONID, envelopeContextId].join()
  }

  /**
   * The fingerprint of whoever has just signed in. Null when it was no sign-in: a page of a public network or of a
   * maintenance can have answered in the shop's place. Empty when nobody can tell. New cookies prove that the shop has
   * answered. Without them it may have answered all the same, because it sets only those that the phone does not have.
   */
  const identify = async (isNewSession: boolean) => {
    try {
      const record = await get().makeRequest(READ_CUSTOMER, EXPECTED_STATUSES)
      return getCustomer(record) || (isNewSession ? '' : null)
    } catch (failure) {
      const mayBeKnown = isNewSession || failure instanceof RequestFailure
      return mayBeKnown && getFailureKind(failure) !== 'signedOut' ? '' : null
    }
  }

  const sendLogin = async (definition: RequestApiDef): Promise<ActionResult> => {
    const { isLoggedIn } = get().auth
    if (!isLoggedIn) {
      await settleGuestBasket()
    }
    if (!isLoggedIn && get().sentOrder.record?.customer === null) {
      // The last chance: that the guest's basket is empty proves that his order without an answer exists. After the sign-in,
      // it is another basket.
      await reread(CACHED_API.CART)
    }
    const formerSession = getSessionCookies()
    try {
      // The status decides: the session's cookies are taken over whatever the body holds.
      await get().getResponse(definition, EXPECTED_STATUSES)
    } catch (failure) {
      return failLogin(failure)
    }
    change({ isSigningIn: true })
    const isNewSession = getSessionCookies() !== formerSession
    const customer = await identify(isNewSession)
    // The session can have ended meanwhile, or its shop been left.
    if (customer === null || !get().auth.isSigningIn) {
      return failLogin()
    }
    forgetCustomerReads()
    set((state) => {
      if (state.auth.isLoggedIn) {
        Object.assign(state, keepForNextCustomer(state, store.getInitialState()))
      }
      const { customer: former } = state.auth
      if (former !== null && (!customer || customer !== former)) {
        state.auth.personNumber += 1
      }
      Object.assign(state.auth, {
        customer,
        isLoggedIn: true,
        // Nobody can tell whether the shop has signed him in. Treated as a guest, he could fill the customer's basket.
        isDoubtful: !isNewSession && !customer,
        isInProgressLogin: false,
        isSigningIn: false,
        shouldResetOrderAddress: true,
      })
    })
    void readForNewCustomer()
    return SuccessEmptyResult
  }

  /**
   * The form, the outside services and the registration can all be under way together. Two sign-ins that cross would leave
   * the guest's basket in the wrong account, so the second one gets the outcome of the first.
   */
  const openSession = (definition: RequestApiDef) => {
    signingIn ??= sendLogin(definition).finally(() => {
      signingIn = undefined
    })
    return signingIn
  }

  const login: AuthSlice['auth']['login'] = (name, password) =>
    openSession({ ...REQUEST_API.USER_LOGIN(), data: { login: name, password } })

  return {
    auth: {
      ...NO_SESSION,
      shouldResetOrderAddress: false,
      personNumber: 0,
      customer: null,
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
        void get().auth.endSession(({ auth }) => {
          // A customer who signs out himself may hand the phone on: what is typed from now on is not his.
          auth.personNumber += 1
          auth.customer = null
        })
        void endServerSession(cookies)
      },
      endSession: async (changeMore) => {
        const { auth, environment } = get()
        const { isLoggedIn } = auth
        if (isLoggedIn) {
          forgetCustomerReads()
          toast.drop()
        }
        set((state) => {
          if (isLoggedIn) {
            Object.assign(state, keepForNextCustomer(state, store.getInitialState()))
            state.auth.shouldResetOrderAddress = true
            state.auth.customer ??= ''
          }
          Object.assign(state.auth, NO_SESSION)
          changeMore?.(state)
        })
        // For a guest nothing changes. Reading again could be refused again, which would lead here for ever.
        if (isLoggedIn) {
          leaveOutsideServices()
          // Screens read from another shop by themselves.
          if (get().environment.url === environment.url) await readForNewCustomer()
        }
      },
      register: async (form) => {
        try {
          await get().getResponse({ ...REQUEST_API.USER_REGISTER(), data: prepareRegArgs(form) })
        } catch (failure) {
          void log.error('Registration failed due to error', failure)
          return { ...FailEmptyResult, error: getRequestErrorMessage(failure, 'Registrace se nezdařila') }
        }
        // The account exists whether or not this works.
        await login(form.username, form.password)
        return SuccessEmptyResult
      },
      resetShouldResetOrderAddress: () => change({ shouldResetOrderAddress: false }),
      noteCustomer: (record) => {
        if (get().auth.isLoggedIn) change({ customer: getCustomer(record) })
      },
    },
  }
}
