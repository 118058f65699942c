import { AuthRequest } from 'expo-auth-session'
import { openAuthSessionAsync } from 'expo-web-browser'
import type { OpenIdSignIn } from './openId.types'

/** What iOS says when the customer has closed the page: its error number 1 without a reason. */
const CLOSED_BY_CUSTOMER = /WebAuthenticationSession\D+1\b/

/** iOS also reports "cancel" when it cannot open the page or find the way back. Then the error says more. */
const getProblem = (result: object) => {
  const error = 'error' in result ? result.error : undefined
  return typeof error === 'string' && !CLOSED_BY_CUSTOMER.test(error) ? error : undefined
}

export const openIdSignIn: OpenIdSignIn = {
  authorize: async ({ authorizationEndpoint, ...options }) => {
    // The shop's server redeems the code and knows no verifier of ours.
    const request = new AuthRequest({ ...options, usePKCE: false })
    const address = await request.makeAuthUrlAsync({ authorizationEndpoint })
    const result = await openAuthSessionAsync(address, options.redirectUri, { preferUniversalLinks: true })

    if (result.type !== 'success' || !('url' in result)) {
      const problem = getProblem(result)
      if (problem) throw new Error(problem)
      return null
    }
    const answer = request.parseReturnUrl(result.url)
    if (answer.type !== 'success' || !answer.params.code) throw new Error(`Authorization ended with ${answer.type}`)
    return answer.params.code
  },
}
