import { parseSetCookie } from 'set-cookie-parser'
import type { AnswerOf, BodyOf, Endpoint } from '@/api/records/contract'
import { DEFAULT_SIGNING_KEY, signCall } from './signing.ts'

type Request<Key extends Endpoint> = {
  /** Fill the names after the colons of the path. */
  params?: Record<string, string>
  query?: string
  body?: BodyOf<Key>
  headers?: Record<string, string>
}

/** Speaks to a running shop as the application does, with cookies of its own; for tests of the shop. */
export const connectPhone = (apiUrl: string) => {
  const cookies = new Map<string, string>()

  const send = async <Key extends Endpoint>(
    endpoint: Key,
    { params = {}, query = '', body, headers }: Request<Key> = {},
  ) => {
    const [method, template = ''] = endpoint.split(' ')
    const path = template.replace(/:(\w+)/g, (_, name: string) => encodeURIComponent(params[name] ?? ''))
    const response = await fetch(`${apiUrl}${path}${query}`, {
      method,
      headers: {
        ...signCall('1.0.0', DEFAULT_SIGNING_KEY, Date.now()),
        Cookie: [...cookies].map(([name, value]) => `${name}=${value}`).join('; '),
        ...headers,
      },
      body: body instanceof FormData ? body : JSON.stringify(body),
    })
    for (const { name, value } of parseSetCookie(response.headers.get('X-Set-Cookie') ?? '', { split: true })) {
      cookies.set(name, value)
    }
    const text = await response.text()
    // A refusal has another shape than the type says: its test looks at the status first.
    const data: AnswerOf<Key> = text === '' ? undefined : JSON.parse(text)
    return { status: response.status, headers: response.headers, data }
  }

  return { send, cookies }
}
