import { endpoints } from './endpoints/endpoints.ts'
import { DEFAULT_SIGNING_KEY, signCall } from './signing.ts'
import { openTestShop, signIn } from './testShop.ts'

const shop = openTestShop()

const BODIES = [
  '',
  '{',
  'null',
  '[]',
  '{}',
  '[null]',
  '"text"',
  '{"__proto__":{"x":1},"query":{}}',
  '[{"productId":1,"count":"5"}]',
  `{"query":"${'a '.repeat(5000)}","login":[],"selectedFilters":[{"id":"__proto__","values":[{"id":"r1-"}]}]}`,
]
const PARAMS = ['x', '__proto__', '%00', '..%2F..%2Fetc', '%E0%A4%A', '🙂', 'x'.repeat(5000)]

it('no nonsense makes any endpoint fail, for a guest or a customer', async () => {
  const errors = jest.spyOn(console, 'error')
  const { doors, phone } = shop.open()
  const failed: string[] = []

  const send = async (method: string, path: string, body?: string) => {
    const headers = {
      ...signCall('1.0.0', DEFAULT_SIGNING_KEY, Date.now()),
      Cookie: [...phone.cookies].map(([name, value]) => `${name}=${value}`).join('; '),
    }
    const response = await fetch(doors.apiUrl + path, { method, headers, body })
    const text = await response.text()
    if (response.status >= 500 || (response.status >= 400 && !/^\{"code":\d+,"message":"/.test(text))) {
      failed.push(`${method} ${path.slice(0, 80)} ${body?.slice(0, 40)}: ${response.status} ${text.slice(0, 80)}`)
    }
  }

  for (const isSignedIn of [false, true]) {
    for (const [method = '', path = ''] of Object.keys(endpoints).map((endpoint) => endpoint.split(' '))) {
      if (isSignedIn) {
        await signIn(phone)
      }
      const bodies = method === 'GET' ? [undefined] : BODIES
      await Promise.all(bodies.map((body) => send(method, path.replace(/:\w+/g, 'x'), body)))
      await Promise.all(
        PARAMS.map((param) => send(method, `${path.replace(/:\w+/g, param)}?page=${param}&pageSize=1e99`, bodies[4])),
      )
    }
  }
  expect(failed).toEqual([])
  expect(errors).not.toHaveBeenCalled()
}, 60_000)
