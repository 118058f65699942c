import { type Context, Hono, type HonoRequest } from 'hono'
import { methodNotAllowed } from 'hono/method-not-allowed'
import type { Endpoint } from '@/api/records/contract'
import { type Call, createCall, type Endpoints } from './Call.ts'
import { answerAsTold, logRequest } from './doors.ts'
import type { Environment } from './Environment.ts'
import { OWN_HOST } from './ownHost.ts'
import { answerFailure, badRequest } from './ShopFailure.ts'
import { findSession, readCookies, startSession, writeCookies } from './sessions.ts'

type ApiContext = Context<{ Bindings: { environment: Environment } }>

const BASE = /^.*?\/mobileapi2(?=\/)/

/** "/1.2/cart" of "/test1/mobileapi2/1.2/cart". */
const getApiPath = (request: Request) => new URL(request.url).pathname.replace(BASE, '')

/** The body of a call. That of a form stays unread for its endpoint. */
const readText = async (request: HonoRequest) =>
  request.method === 'GET' || request.header('Content-Type')?.startsWith('multipart/') ? '' : request.text()

const runEndpoint = async (c: ApiContext, run: (call: Call) => unknown) => {
  const { environment } = c.env
  const headers = c.req.raw.headers
  const received = readCookies(headers)
  const call = createCall(
    {
      environment,
      session: findSession(environment, received) ?? startSession(environment),
      headers,
      query: new URL(c.req.url).searchParams,
      param: (name) => c.req.param(name) ?? '',
      readForm: () =>
        c.req.formData().catch(() => {
          throw badRequest('Tělo požadavku není formulář.')
        }),
    },
    await readText(c.req),
  )
  const answer = await answerCall(c, call, run)
  // A browser must not answer in the shop's place, above all not what was read before signing in.
  answer.headers.set('Cache-Control', 'no-store')
  writeCookies(answer.headers, call.session, received)
  return answer
}

const JSON_HEADERS = { 'Content-Type': 'application/json' }

/** Links get the host name by which the caller knows this machine: a phone uses another one than the browser. */
const toText = (c: ApiContext, answer: unknown) =>
  JSON.stringify(answer).replaceAll(OWN_HOST, new URL(c.req.url).origin)

/** Makes an answer of a refusal, too, so that it carries the session's cookies. */
const answerCall = async (c: ApiContext, call: Call, run: (call: Call) => unknown) => {
  try {
    const answer = await run(call)
    return answer instanceof Response ? answer : c.body(toText(c, answer ?? {}), 200, JSON_HEADERS)
  } catch (failure) {
    return answerFailure(c, failure)
  }
}

export const createApi = (endpoints: Endpoints) => {
  const api = new Hono<{ Bindings: ApiContext['env'] }>({ getPath: getApiPath })

  api.use(
    methodNotAllowed({
      app: api,
      onMethodNotAllowed: (c, methods) =>
        c.json({ code: 1030, message: 'Tuto metodu adresa nepodporuje.' }, 405, { Allow: methods.join(', ') }),
    }),
  )
  api.use(async (c, next) => {
    const { environment } = c.env
    const [, version = '', path = ''] = c.req.path.match(/^\/([^/]*)\/(.*)$/) ?? []
    const entry = logRequest({
      environment,
      request: c.req.raw,
      version,
      path,
      query: new URL(c.req.url).search,
      text: await readText(c.req),
    })
    const told = await answerAsTold(environment, c.req.method, path, next)
    if (told) {
      // Not even a header of the true answer may remain.
      c.res = undefined
      c.res = told
    }
    entry.status = c.res.status
  })
  for (const [endpoint, run] of Object.entries(endpoints) as [Endpoint, (call: Call) => unknown][]) {
    const [method = '', path = ''] = endpoint.split(' ')
    api.on(method, `/${path}`, (c) => runEndpoint(c, run))
  }
  api.notFound((c) => c.json({ code: 1030, message: 'Tato adresa neexistuje.' }, 404))
  api.onError((failure, c) => answerFailure(c, failure))

  return api
}
