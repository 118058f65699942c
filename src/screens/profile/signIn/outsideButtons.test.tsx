import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import { Alert } from 'react-native'
import { POPUP } from '@/core/Popup'
import { toast } from '@/platform/dialogs/toast'
import { appleSignIn } from '@/platform/signIn/apple'
import { facebookSignIn } from '@/platform/signIn/facebook'
import { openFakeShop, pass } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { AppleButton, FacebookButton } from './outsideButtons'

jest.mock('@/platform/signIn/apple', () => ({ appleSignIn: { isSupported: () => true, signIn: jest.fn() } }))
jest.mock('@/platform/signIn/openId', () => ({}))

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(toast.show).mockClear()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

const ANSWER = { authorizationCode: 'code', isAuthorized: true, firstName: 'Jana', lastName: 'Nová' }
const BODY = { token: 'code', externalLoginService: 'AI' }

it.each([
  { when: 'tells both names', answer: ANSWER, sent: [{ ...BODY, firstName: 'Jana', lastName: 'Nová' }] },
  { when: 'tells one name', answer: { ...ANSWER, lastName: null }, sent: [BODY] },
  { when: 'does not authorise', answer: { ...ANSWER, isAuthorized: false }, text: POPUP.appleSignInError },
  { when: 'gives no code', answer: { ...ANSWER, authorizationCode: null }, text: POPUP.appleSignInError },
  { when: 'is cancelled', answer: null, text: POPUP.appleSignInCancelled },
])('an iPhone whose Apple sign-in $when', async ({ answer, sent = [], text }) => {
  const shop = openFakeShop({ 'POST 1.0/user/login/external': { status: 401, body: { code: 1003 } } })
  jest.mocked(appleSignIn.signIn).mockResolvedValue(answer)
  await renderApp(<AppleButton />)
  await fireEvent.press(screen.getByText('Přihlásit se pomocí Apple'))
  await pass()

  expect(shop.calls.map(({ body }) => body)).toEqual(sent)
  const toasts = text ? [[text, 'SHORT']] : [['E-mail použit pro jinou přihlašovací službu.', 'LONG']]
  expect(jest.mocked(toast.show).mock.calls).toEqual(toasts)
})

it('tells a customer who has not let Facebook recognise the phone why that sign-in does not work', async () => {
  facebookSignIn.askTracking = async () => false
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {})
  const shop = openFakeShop({})
  await renderApp(<FacebookButton />)
  await fireEvent.press(screen.getByText('Přihlásit přes Facebook'))
  await pass()

  expect(alert.mock.calls.map(([title]) => title)).toEqual(['Facebook potřebuje vaše svolení'])
  expect([shop.calls, jest.mocked(toast.show).mock.calls]).toEqual([[], []])
})
