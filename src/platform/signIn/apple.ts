import { appleAuth, appleAuthAndroid } from '@invertase/react-native-apple-authentication'
import { playedSystem } from '../system/playedSystem'
import { BUILD_SETTINGS } from '../system/settings'
import type { AppleAnswer, AppleSignIn } from './apple.types'

/** Android has no sign-in of Apple's own and takes the way over the web. */
export const configureAppleSignIn = () => {
  if (playedSystem !== 'android') return
  appleAuthAndroid.configure({
    clientId: BUILD_SETTINGS.appleServiceId,
    redirectUri: `${BUILD_SETTINGS.hosts.PRODUCTION}/verify/appleid`,
    scope: appleAuthAndroid.Scope.ALL,
    responseType: appleAuthAndroid.ResponseType.ALL,
  })
}

const signInOnIos = async (): Promise<AppleAnswer> => {
  const { user, authorizationCode, fullName } = await appleAuth.performRequest({
    requestedOperation: appleAuth.Operation.LOGIN,
    requestedScopes: [appleAuth.Scope.FULL_NAME, appleAuth.Scope.EMAIL],
  })
  return {
    authorizationCode,
    isAuthorized: (await appleAuth.getCredentialStateForUser(user)) === appleAuth.State.AUTHORIZED,
    firstName: fullName?.givenName ?? null,
    lastName: fullName?.familyName ?? null,
  }
}

const signInOnAndroid = async (): Promise<AppleAnswer> => {
  const { code, id_token, user } = await appleAuthAndroid.signIn()
  return {
    authorizationCode: code || null,
    isAuthorized: Boolean(id_token),
    firstName: user?.name?.firstName ?? null,
    lastName: user?.name?.lastName ?? null,
  }
}

/** Each system has only its own half of the sign-in library. */
const isCancelling = (failure: unknown) => {
  if (!(failure instanceof Error)) return false
  return playedSystem === 'ios'
    ? 'code' in failure && failure.code === appleAuth.Error.CANCELED
    : failure.message === appleAuthAndroid.Error.SIGNIN_CANCELLED
}

export const appleSignIn: AppleSignIn = {
  isSupported: () => (playedSystem === 'ios' ? appleAuth.isSupported : appleAuthAndroid.isSupported),

  signIn: async () => {
    try {
      return await (playedSystem === 'ios' ? signInOnIos() : signInOnAndroid())
    } catch (failure) {
      if (isCancelling(failure)) return null
      throw failure
    }
  },
}
