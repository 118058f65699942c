import { playCall } from '../testPhone/testPhone.web'
import type { OpenIdSignIn } from './openId.types'

export const openIdSignIn: OpenIdSignIn = {
  authorize: ({ authorizationEndpoint, scopes }) =>
    playCall('openId.authorize', { authorizationEndpoint, scopes }, () => 'local-mojeid-code'),
}
