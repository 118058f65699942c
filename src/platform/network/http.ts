import { Networking } from 'react-native'
import { splitCookiesString } from 'set-cookie-parser'
import type { Http, HttpAnswer, UploadRequest } from './http.types'
import { sendByFetch } from './sendByFetch'

const readHeaders = (lines: string) =>
  Object.fromEntries(
    lines
      .split(/\r?\n/)
      .filter((line) => line.includes(':'))
      .map((line) => {
        const colon = line.indexOf(':')
        return [line.slice(0, colon).trim().toLowerCase(), line.slice(colon + 1).trim()]
      }),
  )

/** `fetch` would hold the whole file in memory and refuses parts given by their address. */
const upload = ({ url, headers, form, timeout = 0 }: UploadRequest) =>
  new Promise<HttpAnswer>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('POST', url)
    request.withCredentials = false
    request.timeout = timeout
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.onerror = () => reject(new Error('Network Error'))
    request.ontimeout = () => reject(new Error('Timeout'))
    request.onload = () => {
      const { 'set-cookie': setCookies = '', ...answered } = readHeaders(request.getAllResponseHeaders())
      resolve({
        status: request.status,
        headers: answered,
        setCookies: splitCookiesString(setCookies),
        text: request.responseText,
      })
    }
    const data = new FormData()
    // The phone's form reads a file from its address; the shared type knows the browser's form only.
    for (const { name, value } of form) data.append(name, value as string)
    request.send(data)
  })

export const http: Http = {
  send: (request) => sendByFetch(request, 'set-cookie'),
  upload,
  // Without a WebView Android never calls back. Requests leave the jar out anyway, so none waits for it.
  clearCookieJar: () => Networking.clearCookies(() => {}),
}
