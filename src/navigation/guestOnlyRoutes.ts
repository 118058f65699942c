import type { RouteName } from './routes'

/** These pages go away as soon as a customer is signed in, so nothing may lead back to them then. */
export const GUEST_ONLY_ROUTES: readonly RouteName[] = ['UnAuth', 'UserSignIn', 'UserSignUp']
