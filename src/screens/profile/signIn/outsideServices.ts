import type { ExternalServiceCode } from '@/api/records/session'
import { POPUP } from '@/core/Popup'
import { SYSTEM } from '@/core/system'
import { alert } from '@/platform/dialogs/alert'
import { links } from '@/platform/links/links'
import { appleSignIn } from '@/platform/signIn/apple'
import { facebookSignIn } from '@/platform/signIn/facebook'
import { googleSignIn } from '@/platform/signIn/google'
import { openIdSignIn } from '@/platform/signIn/openId'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { type CustomerNames, ExternalService } from '@/state/session/externalServices'

/** What the outside service gives the customer. The shop's server has it confirmed there. */
type Credential = { token: string | null; service: ExternalServiceCode; names?: CustomerNames }

export type OutsideService = {
  name: string
  /** Null if the customer cancelled. Undefined if he has already been told why it does not work. */
  ask: () => Promise<Credential | null | undefined>
  errorText: string
  cancelText?: string
}

const askApple = async (): Promise<Credential | null> => {
  const answer = await appleSignIn.signIn()
  if (!answer) return null
  const { authorizationCode: token, isAuthorized, firstName, lastName } = answer
  if (!isAuthorized || (SYSTEM.isIos && !token)) {
    throw new Error('Apple did not authorise the customer')
  }
  return {
    token,
    service: SYSTEM.isIos ? ExternalService.APPLE_IOS : ExternalService.APPLE_ANDROID,
    ...(firstName && lastName && { names: { firstName, lastName } }),
  }
}

const explainTracking = () =>
  alert(
    'Facebook potřebuje vaše svolení',
    'iPhone dovolí přihlášení přes Facebook jen tomu, kdo aplikaci povolí sledování. Povolte ho v Nastavení, nebo se přihlaste jinak.',
    [
      { text: 'Zavřít', style: 'cancel' },
      { text: 'Otevřít Nastavení', onPress: links.openSettings },
    ],
  )

const askFacebook = async (): Promise<Credential | null | undefined> => {
  if (!(await facebookSignIn.askTracking())) {
    explainTracking()
    return
  }
  if (!(await facebookSignIn.signIn(['public_profile', 'email']))) return null
  const token = await facebookSignIn.getAccessToken()
  if (!token) throw new Error('Missing token')
  // A token that Facebook itself does not accept is of no use to the shop.
  await facebookSignIn.getProfile(token)
  return { token, service: ExternalService.FACEBOOK }
}

const askGoogle = async (): Promise<Credential | null> => {
  const answer = await googleSignIn.signIn()
  const service = SYSTEM.isAndroid ? ExternalService.GOOGLE : ExternalService.GOOGLE_MOBILE
  return answer && { token: answer.serverAuthCode, service }
}

const ESSENTIAL = { essential: true }
const MOJE_ID_CLAIMS = {
  userinfo: {
    mojeid_address_bill: null,
    mojeid_address_ship_company_name: null,
    name: ESSENTIAL,
    nickname: null,
    mojeid_address_def: null,
    mojeid_ident_vat: null,
    phone_number: null,
    given_name: ESSENTIAL,
    mojeid_vat: null,
    family_name: ESSENTIAL,
    email: ESSENTIAL,
    openid2_id: ESSENTIAL,
  },
}

const askMojeId = async (): Promise<Credential | null> => {
  const token = await openIdSignIn.authorize({
    authorizationEndpoint: `${BUILD_SETTINGS.mojeId.host}/oidc/authorization/`,
    clientId: BUILD_SETTINGS.mojeId.clientId,
    redirectUri: `${BUILD_SETTINGS.hosts.PRODUCTION}/mojeid/verify/mobile`,
    scopes: ['openid', 'profile', 'email', 'address', 'phone'],
    extraParams: { claims: JSON.stringify(MOJE_ID_CLAIMS) },
  })
  return token === null ? null : { token, service: ExternalService.MOJE_ID }
}

export const FACEBOOK: OutsideService = {
  name: 'Facebook',
  ask: askFacebook,
  errorText: POPUP.facebookSignInError,
  cancelText: POPUP.facebookSignInCancelled,
}
export const GOOGLE: OutsideService = {
  name: 'Google',
  ask: askGoogle,
  errorText: POPUP.gmailSignInError,
  cancelText: POPUP.gmailSignInCancelled,
}
export const MOJE_ID: OutsideService = { name: 'mojeID', ask: askMojeId, errorText: POPUP.mojeIdSignInError }
export const APPLE: OutsideService = {
  name: 'Apple',
  ask: askApple,
  errorText: POPUP.appleSignInError,
  cancelText: POPUP.appleSignInCancelled,
}
