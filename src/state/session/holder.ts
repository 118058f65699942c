import type { StoreState } from '../store/SliceBuilder'

/**
 * Names whoever holds the phone. It changes when somebody signs in or out, or another shop is chosen. It is the same again
 * when a session has ended by itself and its customer signs in again.
 */
export const getHolder = ({ auth, environment }: Pick<StoreState, 'auth' | 'environment'>) =>
  `${auth.isLoggedIn} ${auth.personNumber} ${environment.url}`
