import { splitCookiesString } from 'set-cookie-parser'
import type { HttpAnswer } from './http.types'

type FetchedRequest = {
  url: string
  method: string
  headers: Record<string, string>
  body?: string | FormData
  timeout?: number
}

const readAnswer = async (response: Response, setCookieName: string): Promise<HttpAnswer> => {
  const { [setCookieName]: _, ...headers } = Object.fromEntries(response.headers.entries())
  const setCookies = splitCookiesString(response.headers.get(setCookieName) ?? '')
  return { status: response.status, headers, setCookies, text: await response.text() }
}

/** `setCookieName` is the lower-case name of the header that brings the cookies. */
export const sendByFetch = async (
  { timeout, ...request }: FetchedRequest,
  setCookieName: string,
): Promise<HttpAnswer> => {
  const signal = timeout === undefined ? undefined : AbortSignal.timeout(timeout)
  try {
    const response = await fetch(request.url, {
      ...request,
      signal,
      // The application keeps its cookies itself, and a 304 must arrive as one.
      credentials: 'omit',
      cache: 'no-store',
      // The session, and at a sign-in the password, would follow to whatever host the answer names.
      redirect: 'error',
    })
    return await readAnswer(response, setCookieName)
  } catch {
    throw new Error(signal?.aborted ? 'Timeout' : 'Network Error')
  }
}
