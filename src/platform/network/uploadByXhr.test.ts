import { http } from './http.web'

const URL = 'https://shop.test/mobileapi2/1.0/user/avatar'
const PATIENCE = 30_000
const file = { uri: 'data:text/plain,obsah', name: 'faktura.txt', type: 'text/plain' }

/** A fake request, whose listeners are called by the tests. */
class FakeRequest {
  static onSend: (request: FakeRequest) => void
  upload = { onprogress: () => {} }
  onload = () => {}
  onerror = () => {}
  status = 200
  responseText = '{}'
  responseURL = URL
  body?: FormData
  open() {}
  setRequestHeader() {}
  abort() {}
  getAllResponseHeaders() {
    return 'Content-Type: application/json\r\nX-Set-Cookie: a=1; Path=/, b=2\r\n'
  }
  send(body: FormData) {
    this.body = body
    FakeRequest.onSend(this)
  }
}

const { XMLHttpRequest } = globalThis
beforeEach(() => {
  jest.useFakeTimers()
  Object.assign(globalThis, { XMLHttpRequest: FakeRequest })
})
afterEach(() => {
  jest.useRealTimers()
  Object.assign(globalThis, { XMLHttpRequest })
})

const startUpload = async () => {
  const sending = new Promise<FakeRequest>((resolve) => {
    FakeRequest.onSend = resolve
  })
  const end = http
    .upload({ url: URL, headers: {}, form: [{ name: 'file', value: file }], patience: PATIENCE })
    .catch((failure: Error) => failure.message)
  return { end, request: await sending }
}

it('sends a file with its name and type, and gives the answer', async () => {
  const { end, request } = await startUpload()
  request.onload()
  expect(request.body?.get('file')).toMatchObject({ name: file.name, type: file.type, size: 5 })
  expect(await end).toEqual({
    status: 200,
    headers: { 'content-type': 'application/json' },
    setCookies: ['a=1; Path=/', 'b=2'],
    text: '{}',
  })
})

it('goes on while it makes progress, and is given up when it stands still', async () => {
  const { end, request } = await startUpload()
  const settled = jest.fn()
  void end.then(settled)
  for (let part = 0; part < 5; part += 1) {
    await jest.advanceTimersByTimeAsync(PATIENCE - 1)
    request.upload.onprogress()
  }
  expect(settled).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(PATIENCE)
  expect(settled).toHaveBeenCalledWith('Timeout')
})

it('takes no answer from a foreign host', async () => {
  const { end, request } = await startUpload()
  request.responseURL = 'https://foreign.test/mobileapi2/1.0/user/avatar'
  request.onload()
  expect(await end).toBe('Network Error')
})
