import { Networking } from 'react-native'
import type { Http, UploadRequest } from './http.types'
import { sendByFetch } from './sendByFetch'
import { uploadByXhr } from './uploadByXhr'

const SET_COOKIE_NAME = 'set-cookie'

const upload = ({ form, ...request }: UploadRequest) => {
  const body = new FormData()
  // The phone's form reads a file from its address; the shared type knows the browser's form only.
  for (const { name, value } of form) body.append(name, value as string)
  return uploadByXhr({ ...request, body }, SET_COOKIE_NAME)
}

export const http: Http = {
  send: (request) => sendByFetch(request, SET_COOKIE_NAME),
  upload,
  // Does not wait for the callback, which Android never calls without a WebView. The requests do not use the jar anyway.
  clearCookieJar: () => Networking.clearCookies(() => {}),
}
