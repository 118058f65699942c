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
  // Without a WebView Android never calls back. Requests leave the jar out anyway, so none waits for it.
  clearCookieJar: () => Networking.clearCookies(() => {}),
}
