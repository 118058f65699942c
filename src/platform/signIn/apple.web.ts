import { playCall, recordCall } from '../testPhone/testPhone.web'
import type { AppleSignIn } from './apple.types'

export const configureAppleSignIn = () => recordCall('apple.configure')

export const appleSignIn: AppleSignIn = {
  isSupported: () => true,
  signIn: () =>
    playCall('apple.signIn', undefined, () => ({
      authorizationCode: 'local-apple-code',
      isAuthorized: true,
      firstName: 'Jana',
      lastName: 'Nováková',
    })),
}
