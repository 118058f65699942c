import { connectPhone } from './connectPhone.ts'
import { DEFAULT_SIGNING_KEY, signCall } from './signing.ts'
import { openTestShop, SAMPLE_LOGIN, signIn } from './testShop.ts'

const shop = openTestShop()

it('a customer signs in, is known by the cookies alone, and is forgotten after signing out', async () => {
  const { phone } = shop.open()
  expect((await phone.send('GET 1.0/user/data')).status).toBe(401)

  await signIn(phone)
  const { data } = await phone.send('GET 1.0/user/data')
  expect(data.email).toContain('@')
  const old = new Map(phone.cookies)

  await phone.send('POST 1.0/user/logout')
  expect((await phone.send('GET 1.0/user/data')).status).toBe(401)
  for (const [name, value] of old) {
    phone.cookies.set(name, value)
  }
  expect((await phone.send('GET 1.0/user/data')).status).toBe(401)
})

it('a session needs its token, and a call of the old guest session changes nothing for the customer', async () => {
  const { doors, phone } = shop.open()
  await phone.send('GET 1.2/cart')
  const guest = new Map(phone.cookies)
  await signIn(phone)

  const late = connectPhone(doors.apiUrl)
  for (const [name, value] of guest) {
    late.cookies.set(name, value)
  }
  expect((await late.send('GET 1.2/cart')).headers.get('X-Set-Cookie')).toBeNull()

  late.cookies.set('JSESSIONID', phone.cookies.get('JSESSIONID') ?? '')
  expect((await late.send('GET 1.0/user/data')).status).toBe(401)
})

it('can leave a phone its cookies when the customer signs in', async () => {
  const { doors, phone } = shop.open()
  await doors.keepSessions()
  await phone.send('GET 1.2/cart')
  expect((await signIn(phone)).headers.get('X-Set-Cookie')).toBeNull()
  expect((await phone.send('GET 1.0/user/data')).status).toBe(200)
})

it('a session can begin while the clock is far ahead', async () => {
  const { doors, phone } = shop.open()
  await doors.setClockOffset(60 * 86_400_000)
  expect((await signIn(phone)).status).toBe(200)
})

it('refuses a wrong password with 1005 and a taken login with 1002', async () => {
  const { phone } = shop.open()
  const refused = await phone.send('POST 1.0/user/login', { body: { ...SAMPLE_LOGIN, password: 'jiné' } })
  expect(refused).toMatchObject({ status: 401, data: { code: 1005 } })

  const person = {
    firstName: 'Eva',
    lastName: 'Malá',
    telephone: '',
    street: '',
    city: '',
    zipCode: '',
    countryId: '0',
  }
  const body = {
    ...person,
    loginName: 'eva',
    password: 'x',
    email: 'eva@example.com',
    company: false,
    marketingAgreement: true,
  } as const
  expect((await phone.send('POST 1.0/user/registration', { body })).status).toBe(200)
  expect(await phone.send('POST 1.0/user/registration', { body })).toMatchObject({ status: 409, data: { code: 1002 } })

  expect((await phone.send('POST 1.0/user/login', { body: { login: 'eva', password: 'x' } })).status).toBe(200)
  expect((await phone.send('GET 1.0/user/data')).data).toMatchObject({ firstName: 'Eva', alias: 'eva' })
})

it.each<{ what: string; change: Record<string, string> }>([
  { what: 'none', change: { 'X-Mobile-Security-Hash': '' } },
  { what: 'one of another key', change: signCall('1.0.0', 'jiný klíč', Date.now()) },
  { what: 'one for another version', change: { 'X-Mobile-Version': '1.0.1' } },
  { what: 'one of last week', change: signCall('1.0.0', DEFAULT_SIGNING_KEY, Date.now() - 7 * 86_400_000) },
])('answers 401 to a signature that is $what', async ({ change }) => {
  const { phone } = shop.open()
  expect((await phone.send('GET 1.2/cart')).status).toBe(200)
  expect((await phone.send('GET 1.2/cart', { headers: change })).status).toBe(401)
})

it('lets a page on another port in, with the substitutes for cookies and the shop’s time', async () => {
  const { doors } = shop.open()
  const headers = ['content-type', 'device-os', 'x-cookie', 'x-mobile-security-hash', 'if-modified-since'].join(',')
  const response = await fetch(`${doors.apiUrl}1.2/cart`, {
    method: 'OPTIONS',
    headers: { Origin: 'http://localhost:8081', 'Access-Control-Request-Headers': headers },
  })
  expect(response.headers.get('Access-Control-Allow-Headers')).toBe(headers)
  expect(Number(response.headers.get('Access-Control-Max-Age'))).toBeGreaterThan(600)
  expect(response.headers.get('Access-Control-Expose-Headers')).toBe('X-Set-Cookie,Last-Modified,Date')
})
