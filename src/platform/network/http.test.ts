import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Networking } from 'react-native'
import { http as phoneHttp } from './http'
import { http as browserHttp } from './http.web'

const SET_COOKIES = ['JSESSIONID=a1; Path=/; Expires=Wed, 21 Oct 2037 07:28:00 GMT', 'pool=x-1; HttpOnly']

/** Answers as the shop does, with the cookies under both names. */
const server = createServer((request, response) => {
  if (request.url === '/slow') return
  if (request.url === '/moved') {
    response.writeHead(302, { Location: '/' }).end()
    return
  }
  response.setHeader('Set-Cookie', SET_COOKIES)
  response.setHeader('X-Set-Cookie', SET_COOKIES.join(', '))
  response.statusCode = request.headers['if-modified-since'] ? 304 : 200
  const { cookie, 'x-cookie': substitute, 'content-type': contentType } = request.headers
  let body = ''
  request.on('data', (part) => {
    body += part
  })
  request.on('end', () => response.end(JSON.stringify({ cookie, substitute, contentType, body })))
})
let origin = ''

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, resolve))
  origin = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  server.closeAllConnections()
  server.close()
})

describe.each([
  { place: 'a phone', http: phoneHttp, sent: { cookie: 'a=1; b=2' } },
  { place: 'a browser', http: browserHttp, sent: { substitute: 'a=1; b=2' } },
])('on $place', ({ http, sent }) => {
  const headers = { Cookie: 'a=1; b=2', 'Content-Type': 'application/json' }

  it('carries the cookies both ways', async () => {
    const answer = await http.send({ url: origin, method: 'POST', headers, body: '{}' })
    expect(answer).toMatchObject({ status: 200, setCookies: SET_COOKIES })
    expect(JSON.parse(answer.text)).toEqual({ ...sent, contentType: 'application/json', body: '{}' })
  })

  it('hands on "not modified" as an answer', async () => {
    const url = `${origin}/coordinates`
    const answer = await http.send({ url, method: 'GET', headers: { 'if-modified-since': new Date(0).toUTCString() } })
    expect(answer).toMatchObject({ status: 304, text: '' })
  })

  it.each([
    { failure: 'Timeout', getUrl: () => `${origin}/slow` },
    { failure: 'Network Error', getUrl: () => 'http://localhost:9' },
    { failure: 'Network Error', getUrl: () => `${origin}/moved` },
  ])('rejects with "$failure"', async ({ failure, getUrl }) => {
    await expect(http.send({ url: getUrl(), method: 'GET', headers: {}, timeout: 100 })).rejects.toThrow(failure)
  })
})

it('does not wait for a phone that never says that its cookie jar is empty', async () => {
  const clear = jest.spyOn(Networking, 'clearCookies').mockReturnValue(undefined)
  await phoneHttp.clearCookieJar()
  expect(clear).toHaveBeenCalled()
})
