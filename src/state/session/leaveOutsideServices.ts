import { log } from '@/core/log'
import { push } from '@/platform/services/push'
import { facebookSignIn } from '@/platform/signIn/facebook'
import { googleSignIn } from '@/platform/signIn/google'
import { files } from '@/platform/storage/files'

/** Nothing outside the store may know a customer whose session is over. Nobody waits for it. */
export const leaveOutsideServices = () => {
  for (const leave of [push.logout, googleSignIn.signOut, facebookSignIn.signOut, files.deleteDocuments]) {
    leave().catch((failure) => log.error('Could not sign out of an outside service', failure))
  }
}
