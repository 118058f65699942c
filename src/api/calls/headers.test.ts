import { connectFakeSession } from '../../../tests/connectFakeSession'
import { getAuthHeader, getHeadersForSecurity, parseCookies } from './headers'

jest.mock('@/platform/system/deviceInfo', () => ({
  deviceInfo: {
    os: 'iOS',
    systemVersion: '26.1',
    model: 'iPhone',
    appVersion: '6.1.0',
    buildNumber: '7',
    screen: { width: 390, height: 844, scale: 3 },
  },
}))
jest.mock('@/platform/system/settings', () => ({ BUILD_SETTINGS: { signingKey: 'local-signing-key', hosts: {} } }))

afterEach(() => jest.useRealTimers())

// The hashes were made outside the application: sha256 of version, key and date.
it.each([
  {
    when: 'just before midnight UTC',
    now: '2024-02-29T23:59:59.900Z',
    optionalVersion: null,
    signed: ['6.1.0', 'c5b6e61aa604ab4ecd885e6e8cc6595915c8283edd7a67f4e1b1024a2457562e', '1709251199900'],
  },
  {
    when: 'just after midnight UTC',
    now: '2024-03-01T00:00:00.100Z',
    optionalVersion: null,
    signed: ['6.1.0', '417bdc79d56fc06fbcf773db670eccc77563f35b730687e7a28a14fe30757813', '1709251200100'],
  },
  {
    when: 'staff typed a version',
    now: '2024-02-29T12:00:00.000Z',
    optionalVersion: '7.0\r\n',
    signed: ['7.0', 'f303dae70b0ec1b1ea1a57f08f08696b3d41b635f6ab1106ca3c0cdc8e3190e1', '1709208000000'],
  },
  {
    when: 'staff typed an empty version',
    now: '2024-02-29T12:00:00.000Z',
    optionalVersion: '',
    signed: ['', '9ef88cd3021fb9d213046f3ce5a951a1bd047518ccd871cbec91d01ae55cf039', '1709208000000'],
  },
])('signs a call $when', ({ now, optionalVersion, signed }) => {
  jest.useFakeTimers({ now: new Date(now) })
  connectFakeSession({ getOptionalVersion: () => optionalVersion })

  expect(Object.values(getHeadersForSecurity())).toEqual(signed)
})

it.each([
  { cookies: [undefined, '', undefined], header: undefined },
  { cookies: [undefined, 'A1', undefined], header: 'JSESSIONID=A1' },
  { cookies: ['t=/+', 'A1', '1.2'], header: 'envelopeContextId=t=/+; JSESSIONID=A1; BIGipServerryx-dynamic-pool=1.2' },
  { cookies: ['a;b\r\nX-Evil: č', undefined, undefined], header: 'envelopeContextId=a%3Bb%0D%0AX-Evil: %C4%8D' },
])('writes the cookies $cookies', ({ cookies, header }) => {
  expect(getAuthHeader(...cookies).Cookie).toBe(header)
})

it.each([
  { setCookies: [], cookies: undefined },
  { setCookies: ['other=1; Path=/'], cookies: {} },
  {
    setCookies: [
      'envelopeContextId=a%3Db; Expires=Wed, 21 Oct 2026 07:28:00 GMT; Path=/',
      'JSESSIONID=A1; HttpOnly',
      'BIGipServerryx-dynamic-pool=100%; Path=/',
    ],
    cookies: { envelopeContextId: 'a=b', JSESSIONID: 'A1', 'BIGipServerryx-dynamic-pool': '100%' },
  },
])('reads the session out of $setCookies', ({ setCookies, cookies }) => {
  expect(parseCookies({ setCookies })).toEqual(cookies)
})
