import type { StoreState } from '../store/SliceBuilder'

/** Tells whoever holds the phone now, signed in or not, from everybody before and after, as long as the application runs. */
export const getHolder = ({ auth, environment }: Pick<StoreState, 'auth' | 'environment'>) =>
  `${auth.isLoggedIn} ${auth.personNumber} ${environment.url}`
