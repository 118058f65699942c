import { log } from '@/core/log'
import { push } from '@/platform/services/push'
import { facebookSignIn } from '@/platform/signIn/facebook'
import { googleSignIn } from '@/platform/signIn/google'
import { files } from '@/platform/storage/files'

const leaveAll = (services: (() => Promise<unknown>)[]) => {
  for (const leave of services) {
    leave().catch((failure) => log.error('Could not sign out of an outside service', failure))
  }
}

/** Google and Facebook can remember a customer of an earlier installation. */
export const leaveSignInServices = () => leaveAll([googleSignIn.signOut, facebookSignIn.signOut])

/**
 * Called when a session is over: no outside service may still know the customer. Nobody waits for it. The push service
 * registers the phone at the first call, even at this one.
 */
export const leaveOutsideServices = () => {
  leaveSignInServices()
  leaveAll([push.logout, files.deleteDocuments])
}
