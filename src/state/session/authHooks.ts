import { useStore } from '../store/useStore'

/** @public Unused so far. Cookies never belong into a log. */
export const useCookies = () => useStore((state) => state.auth.cookies)
export const useIsLoggedIn = () => useStore((state) => state.auth.isLoggedIn)
export const useIsInProgressLogin = () => useStore((state) => state.auth.isInProgressLogin)
export const usePersonNumber = () => useStore((state) => state.auth.personNumber)
export const useLogin = () => useStore((state) => state.auth.login)
export const useLoginExternal = () => useStore((state) => state.auth.loginExternal)
export const useEndSession = () => useStore((state) => state.auth.endSession)
export const useLogout = () => useStore((state) => state.auth.logout)
export const useNoteCustomer = () => useStore((state) => state.auth.noteCustomer)
export const useRegister = () => useStore((state) => state.auth.register)
export const useShouldResetOrderAddress = () => useStore((state) => state.auth.shouldResetOrderAddress)
export const useResetShouldResetOrderAddress = () => useStore((state) => state.auth.resetShouldResetOrderAddress)
