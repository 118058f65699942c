import { AuthRequest } from 'expo-auth-session'
import type { OpenIdSignIn } from './openId.types'

export const openIdSignIn: OpenIdSignIn = {
  authorize: async ({ authorizationEndpoint, ...request }) => {
    // The shop's server redeems the code and knows no verifier of ours.
    const answer = await new AuthRequest({ ...request, usePKCE: false }).promptAsync(
      { authorizationEndpoint },
      { preferUniversalLinks: true },
    )
    if (answer.type === 'cancel' || answer.type === 'dismiss') return null
    if (answer.type !== 'success' || !answer.params.code) throw new Error(`Authorization ended with ${answer.type}`)
    return answer.params.code
  },
}
