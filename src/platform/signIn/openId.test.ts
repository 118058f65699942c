import { openAuthSessionAsync } from 'expo-web-browser'
import { openIdSignIn } from './openId'

jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: jest.fn(), maybeCompleteAuthSession: jest.fn() }))

const CLOSED = 'Operaci nelze dokončit. (Chyba com.apple.AuthenticationServices.WebAuthenticationSession 1.)'
const NOT_OURS = 'Operaci nelze dokončit. Application cz.ryxshop.app is not associated with domain shop.example.'
const RETURN = 'https://shop.example/mojeid/verify/mobile'

const authorize = () =>
  openIdSignIn.authorize({
    authorizationEndpoint: 'https://mojeid.example/oidc/authorization/',
    clientId: 'client',
    redirectUri: RETURN,
    scopes: ['openid'],
  })

it.each([
  { when: 'comes back', answer: 'code=secret', outcome: 'secret' },
  { when: 'refuses there', answer: 'error=access_denied', outcome: new Error('Authorization ended with error') },
  { when: 'closes the page on an iPhone', result: { type: 'cancel', error: CLOSED }, outcome: null },
  { when: 'closes the page on Android', result: { type: 'dismiss' }, outcome: null },
  { when: 'has no way back', result: { type: 'cancel', error: NOT_OURS }, outcome: new Error(NOT_OURS) },
])('a customer who $when', async ({ answer, result, outcome }) => {
  jest.mocked(openAuthSessionAsync).mockImplementation(async (address) => {
    const state = new URL(address).searchParams.get('state')
    return (result ?? { type: 'success', url: `${RETURN}?${answer}&state=${state}` }) as never
  })
  expect(await authorize().catch((failure) => failure)).toEqual(outcome)
})
