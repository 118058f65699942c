import { GoogleSignin, isSuccessResponse, statusCodes } from '@react-native-google-signin/google-signin'
import type { GoogleSignIn } from './google.types'
import { configuration } from './googleConfiguration'

const isCancelling = (failure: unknown) =>
  failure instanceof Error && 'code' in failure && failure.code === statusCodes.SIGN_IN_CANCELLED

export const googleSignIn: GoogleSignIn = {
  configure: async (configuration) => GoogleSignin.configure(configuration),

  signIn: async () => {
    try {
      await GoogleSignin.hasPlayServices()
      const answer = await GoogleSignin.signIn()
      return isSuccessResponse(answer) ? { serverAuthCode: answer.data.serverAuthCode } : null
    } catch (failure) {
      if (isCancelling(failure)) return null
      throw failure
    }
  },

  signOut: async () => {
    // A sign-out can come before the application has set up the service, and Android would then sign nobody out.
    GoogleSignin.configure(configuration)
    await GoogleSignin.signOut()
  },
}
