import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency'
import { AccessToken, GraphRequest, GraphRequestManager, LoginManager, Settings } from 'react-native-fbsdk-next'
import type { FacebookProfile, FacebookSignIn } from './facebook.types'

const asText = (value: unknown) => (typeof value === 'string' ? value : null)

const askProfile = (accessToken: string) =>
  new Promise<FacebookProfile>((resolve, reject) => {
    const config = { accessToken, parameters: { fields: { string: 'email,name' } } }
    const request = new GraphRequest('/me', config, (failure, profile) => {
      if (failure || !profile) reject(new Error('The profile query failed'))
      else resolve({ name: asText(profile.name), email: asText(profile.email) })
    })
    new GraphRequestManager().addRequest(request).start()
  })

export const facebookSignIn: FacebookSignIn = {
  configure: () => Settings.initializeSDK(),

  askTracking: async () => (await requestTrackingPermissionsAsync()).granted,

  signIn: async (permissions) => {
    const { isCancelled, grantedPermissions } = await LoginManager.logInWithPermissions(permissions)
    return isCancelled ? null : { grantedPermissions: grantedPermissions ?? [] }
  },

  getAccessToken: async () => (await AccessToken.getCurrentAccessToken())?.accessToken ?? null,
  getProfile: askProfile,
  signOut: async () => LoginManager.logOut(),
}
