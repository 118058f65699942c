import { splitCookiesString } from 'set-cookie-parser'
import type { HttpAnswer } from './http.types'

type Upload = {
  url: string
  headers: Record<string, string>
  body: FormData
  /** Milliseconds without any progress after which the upload is given up. */
  patience?: number
}

const getHost = (url: string) => /^\w+:\/\/([^/?#]*)/.exec(url)?.[1]

const readHeaders = (lines: string): Record<string, string> =>
  Object.fromEntries(
    lines
      .split(/\r?\n/)
      .filter((line) => line.includes(':'))
      .map((line) => {
        const colon = line.indexOf(':')
        return [line.slice(0, colon).trim().toLowerCase(), line.slice(colon + 1).trim()]
      }),
  )

const readAnswer = (request: XMLHttpRequest, setCookieName: string): HttpAnswer => {
  const { [setCookieName]: setCookies = '', ...headers } = readHeaders(request.getAllResponseHeaders())
  return { status: request.status, headers, setCookies: splitCookiesString(setCookies), text: request.responseText }
}

/**
 * `fetch` tells nothing of the progress, and on a phone it would hold the whole file in memory and refuse parts given by
 * their address.
 */
export const uploadByXhr = ({ url, headers, body, patience }: Upload, setCookieName: string) =>
  new Promise<HttpAnswer>((resolve, reject) => {
    const request = new XMLHttpRequest()
    let giveUp: ReturnType<typeof setTimeout> | undefined
    const waitOn = () => {
      clearTimeout(giveUp)
      if (patience !== undefined) {
        giveUp = setTimeout(() => {
          reject(new Error('Timeout'))
          request.abort()
        }, patience)
      }
    }
    request.open('POST', url)
    request.withCredentials = false
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = waitOn
    request.onprogress = waitOn
    request.onloadend = () => clearTimeout(giveUp)
    request.onerror = () => reject(new Error('Network Error'))
    request.onload = () => {
      // Only Android can refuse a redirect. What a foreign host says is no answer.
      if (getHost(request.responseURL || url) === getHost(url)) {
        resolve(readAnswer(request, setCookieName))
      } else {
        reject(new Error('Network Error'))
      }
    }
    waitOn()
    request.send(body)
  })
