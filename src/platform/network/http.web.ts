import type { Http, UploadFile } from './http.types'
import { sendByFetch } from './sendByFetch'
import { uploadByXhr } from './uploadByXhr'

/** Browsers neither let scripts send Cookie nor read Set-Cookie; the local shop knows these names too. */
const SET_COOKIE_NAME = 'x-set-cookie'
const withSubstitute = (headers: Record<string, string>) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name === 'Cookie' ? 'X-Cookie' : name, value]))

const readFile = async ({ uri, name, type }: UploadFile) => {
  const response = await fetch(uri)
  return new File([await response.blob()], name, { type })
}

export const http: Http = {
  send: (request) => sendByFetch({ ...request, headers: withSubstitute(request.headers) }, SET_COOKIE_NAME),

  upload: async ({ form, headers, ...request }) => {
    const body = new FormData()
    for (const { name, value } of form) body.append(name, typeof value === 'string' ? value : await readFile(value))
    return uploadByXhr({ ...request, headers: withSubstitute(headers), body }, SET_COOKIE_NAME)
  },

  // Requests leave the browser's own cookies out, so there is none to clear.
  clearCookieJar: () => {},
}
