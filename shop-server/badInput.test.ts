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
  '{"selectedFilters":[{"id":"__proto__","values":[{"id":"r1-2"}]},{"id":"constructor","values":[{"id":""}]}]}',
  '[{"productId":1,"count":"5"}]',
  `{"query":"${'a '.repeat(5000)}","login":[],"selectedFilters":[{"id":"__proto__","values":[{"id":"r1-"}]}]}`,
]
/** Ids that exist, so that a call gets as far as its body. */
const KNOWN: Record<string, string> = { categoryId: 'notebooky', stickerId: 'novinky', deliveryTypeId: '3' }
const PARAMS = ['x', '__proto__', '%00', '..%2F..%2Fetc', '%E0%A4%A', '🙂', 'x'.repeat(1000)]

it('no nonsense makes any endpoint fail', async () => {
  const errors = jest.spyOn(console, 'error')
  const { doors, phone } = shop.open()
  const failed: string[] = []
  const { data: sections } = await phone.send('GET 1.1/products/homepage')
  const known = { ...KNOWN, productId: sections[0]?.products[0]?.id ?? '' }
  const fill = (path: string) => path.replace(/:(\w+)/g, (_, name: keyof typeof known) => known[name] ?? 'x')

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

  for (const [method = '', path = ''] of Object.keys(endpoints).map((endpoint) => endpoint.split(' '))) {
    // One of the endpoints deletes the account.
    await doors.reset()
    await signIn(phone)
    const bodies = method === 'GET' ? [] : BODIES
    const calls = [
      ...bodies.map((body) => send(method, fill(path), body)),
      ...PARAMS.map((param) =>
        send(
          method,
          `${path.replace(/:\w+/g, param)}?page=${param}&sort=${param}`,
          method === 'GET' ? undefined : '{}',
        ),
      ),
    ]
    await Promise.all(calls)
  }
  expect(failed).toEqual([])
  expect(errors).not.toHaveBeenCalled()
}, 60_000)
