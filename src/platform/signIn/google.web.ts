import { playCall } from '../testPhone/testPhone.web'
import type { GoogleSignIn } from './google.types'

export const googleSignIn: GoogleSignIn = {
  configure: async ({ scopes }) => {
    await playCall('google.configure', { scopes }, () => undefined)
  },
  signIn: () => playCall('google.signIn', undefined, () => ({ serverAuthCode: 'local-google-code' })),
  signOut: async () => {
    await playCall('google.signOut', undefined, () => undefined)
  },
}
