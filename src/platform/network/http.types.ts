export type HttpRequest = {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
  /** Milliseconds; without it the request waits as long as the system does. */
  timeout?: number
}

export type HttpAnswer = {
  status: number
  /** Names in lower case, without Set-Cookie. */
  headers: Record<string, string>
  /** One text for each cookie, as the server wrote it. */
  setCookies: string[]
  text: string
}

export type UploadFile = { uri: string; name: string; type: string }
export type FormParts = { name: string; value: string | UploadFile }[]
export type UploadRequest = {
  url: string
  headers: Record<string, string>
  form: FormParts
  /** Milliseconds without any progress after which it counts as unanswered, however long the whole takes. */
  patience?: number
}

/** A request without an answer rejects with `Error('Network Error')` or `Error('Timeout')`; every status is an answer. */
export type Http = {
  send(request: HttpRequest): Promise<HttpAnswer>
  /** POSTs a multipart form. */
  upload(request: UploadRequest): Promise<HttpAnswer>
  clearCookieJar(): void
}
