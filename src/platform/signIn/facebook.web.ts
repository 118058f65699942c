import { playCall, recordCall } from '../testPhone/testPhone.web'
import type { FacebookSignIn } from './facebook.types'

export const facebookSignIn: FacebookSignIn = {
  configure: () => recordCall('facebook.configure'),
  askTracking: async () => (await playCall('facebook.askTracking', undefined, () => true)) ?? false,
  signIn: (permissions) => playCall('facebook.signIn', permissions, () => ({ grantedPermissions: permissions })),
  getAccessToken: () => playCall('facebook.getAccessToken', undefined, () => 'local-facebook-token'),
  getProfile: async () => {
    const profile = await playCall('facebook.getProfile', undefined, () => ({
      name: 'Jana Nováková',
      email: 'jana@example.com',
    }))
    if (!profile) throw new Error('The profile query failed')
    return profile
  },
  signOut: async () => recordCall('facebook.signOut'),
}
