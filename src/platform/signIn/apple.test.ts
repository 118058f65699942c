import { appleAuth } from '@invertase/react-native-apple-authentication'
import { appleSignIn } from './apple'

// An iPhone has no Android half of the library.
jest.mock('@invertase/react-native-apple-authentication', () => ({
  appleAuth: { performRequest: jest.fn(), Operation: {}, Scope: {}, Error: { CANCELED: '1001' } },
  appleAuthAndroid: {},
}))

it.each([
  { code: '1001', outcome: null },
  { code: '1004', outcome: new Error('The system says 1004') },
])('tells a cancelled sign-in of an iPhone from a failed one: $code', async ({ code, outcome }) => {
  const failure = Object.assign(new Error(`The system says ${code}`), { code })
  jest.mocked(appleAuth.performRequest).mockRejectedValue(failure)
  expect(await appleSignIn.signIn().catch((error) => error)).toEqual(outcome)
})
