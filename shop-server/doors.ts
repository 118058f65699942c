import { Hono } from 'hono'
import { z } from 'zod'
import { createPartnerPlaces } from '../fixtures/places.ts'
import type { SampleShop } from '../fixtures/SampleShop.ts'
import { readJson } from './Call.ts'
import type { Catalogue } from './catalogue/Catalogue.ts'
import type { Environment, ReceivedRequest, ToldAnswer } from './Environment.ts'
import { OWN_HOST } from './ownHost.ts'
import { answerFailure, ShopFailure } from './ShopFailure.ts'
import { describeSession, readCookies } from './sessions.ts'

const REQUESTS_KEPT = 2_000

/** What the next calls of a path get. Without `status`, `body` and `text`, their usual answer is only delayed. */
const toldAnswer = z.strictObject({
  /** The path after the version, without its query, such as "cart"; a final "*" takes all that begin so. */
  path: z.string(),
  method: z.enum(['GET', 'POST', 'PUT', 'PATCH', 'DELETE']).optional(),
  times: z.number().int().positive().default(1),
  delay: z.number().min(0).max(600_000).default(0),
  /** First the shop does what the call asks for: only its answer gets lost or late. */
  isServed: z.boolean().default(false),
  status: z.number().int().min(200).max(599).optional(),
  /** Sent as JSON. */
  body: z.unknown().optional(),
  /** Sent as it stands: nonsense, or an empty text. */
  text: z.string().optional(),
})

export type AnswerToTell = z.input<typeof toldAnswer>

/** Cookies and passwords stay out of the log, here as everywhere. */
const readHeaders = (headers: Headers) =>
  Object.fromEntries([...headers].filter(([name]) => name !== 'cookie' && name !== 'x-cookie'))

const parseLogged = (text: string) => {
  try {
    return JSON.parse(text, (name, value) => (name === 'password' || name === 'token' ? '…' : value))
  } catch {
    return text
  }
}

type Received = {
  environment: Environment
  request: Request
  version: string
  path: string
  query: string
  text: string
}

export const logRequest = ({ environment, request, version, path, query, text }: Received) => {
  const entry: ReceivedRequest = {
    time: environment.now(),
    method: request.method,
    version,
    path,
    query,
    headers: readHeaders(request.headers),
    session: describeSession(environment, readCookies(request.headers)),
    body: text === '' ? undefined : parseLogged(text),
    status: null,
  }
  environment.requests.push(entry)
  if (environment.requests.length > REQUESTS_KEPT) {
    environment.requests.shift()
  }
  return entry
}

const isMeant = (told: ToldAnswer, method: string, path: string) =>
  (told.method ?? method) === method &&
  (told.path.endsWith('*') ? path.startsWith(told.path.slice(0, -1)) : path === told.path)

const takeAnswer = (environment: Environment, method: string, path: string) => {
  const told = environment.toldAnswers.find((answer) => isMeant(answer, method, path))
  if (told) {
    told.times -= 1
    environment.toldAnswers = environment.toldAnswers.filter(({ times }) => times > 0)
  }
  return told
}

/** Waits as told, and gives the told answer, if there is one. Else the shop serves the call. */
export const answerAsTold = async (
  environment: Environment,
  method: string,
  path: string,
  serve: () => Promise<void>,
) => {
  const told = takeAnswer(environment, method, path)
  if (told?.isServed) {
    await serve()
  }
  await new Promise((resolve) => setTimeout(resolve, told?.delay ?? 0))
  const answer = told && createToldAnswer(told)
  if (!answer && !told?.isServed) {
    await serve()
  }
  return answer
}

const createToldAnswer = (told: ToldAnswer) => {
  if (told.status === undefined && told.body === undefined && told.text === undefined) {
    return undefined
  }
  const status = told.status ?? 200
  const text = told.text ?? (told.body === undefined ? '' : JSON.stringify(told.body))
  const isBodyless = status === 204 || status === 205 || status === 304
  return new Response(isBodyless ? null : text, { status, headers: { 'Content-Type': 'application/json' } })
}

/** Overrides parts of the sample shop through its prototype: a copy would run all its slow getters. */
const changeSample = (catalogue: Catalogue, change: Partial<SampleShop>): Catalogue => ({
  ...catalogue,
  sample: Object.assign(Object.create(catalogue.sample), change),
})

const addPartnerPlaces = (catalogue: Catalogue, count: number): Catalogue => {
  const places = createPartnerPlaces({ now: Date.now(), pictureHost: OWN_HOST }, count)
  return changeSample(catalogue, {
    pickupPoints: [...catalogue.sample.pickupPoints, ...places.map(({ point }) => point)],
    shops: [...catalogue.sample.shops, ...places.map(({ shop }) => shop)],
  })
}

const raiseFees = (catalogue: Catalogue, amount: number): Catalogue => {
  const { deliveryTypes, payTypes, pickupPoints } = catalogue.sample
  const raise = <Fee extends { price?: number }>(fee: Fee) => ({ ...fee, price: (fee.price ?? 0) + amount })
  return changeSample(catalogue, {
    deliveryTypes: deliveryTypes.map(raise),
    payTypes: Object.fromEntries(Object.entries(payTypes).map(([id, offered]) => [id, offered.map(raise)])),
    pickupPoints: pickupPoints.map((point) => ({
      ...point,
      price: { ...point.price, priceInclVat: point.price.priceInclVat + amount },
    })),
  })
}

type DoorBindings = { Bindings: { environment: Environment; reset: () => void } }

/** Programs can send this header to the shop; a web page cannot make the browser do it. */
export const DOOR_HEADER = 'X-Test-Door'

/** Checks the host as well: a web page can give this computer a name of its own. */
export const checkCaller = ({ url, headers }: Request) => {
  if (new URL(url).hostname !== 'localhost' || !headers.has(DOOR_HEADER)) {
    throw new ShopFailure(403, 1030, 'The doors answer only to programs on this computer.')
  }
}

/** The test doors: paths by which tests look into the shop and change it. The application never uses them. */
export const createDoors = () =>
  new Hono<DoorBindings>({ getPath: (request) => new URL(request.url).pathname.replace(/^.*?\/test-doors(?=\/)/, '') })
    .onError((failure, c) => answerFailure(c, failure))
    .post('/reset', (c) => {
      c.env.reset()
      return c.json({})
    })
    .get('/requests', (c) => c.json(c.env.environment.requests))
    .delete('/requests', (c) => {
      c.env.environment.requests.length = 0
      return c.json({})
    })
    .post('/answers', async (c) => {
      c.env.environment.toldAnswers.push(readJson(await c.req.text(), toldAnswer))
      return c.json({})
    })
    .patch('/configuration', async (c) => {
      const { environment } = c.env
      const change = readJson(await c.req.text(), z.record(z.string(), z.unknown()))
      environment.configuration = Object.fromEntries(
        Object.entries({ ...environment.configuration, ...change }).filter(([, value]) => value !== null),
      )
      return c.json({})
    })
    .put('/partner-places', async (c) => {
      const { environment } = c.env
      const { count } = readJson(await c.req.text(), z.strictObject({ count: z.number().int().min(0).max(100_000) }))
      environment.catalogue = addPartnerPlaces(environment.catalogue, count)
      return c.json({})
    })
    .post('/fees', async (c) => {
      const { environment } = c.env
      const { amount } = readJson(await c.req.text(), z.strictObject({ amount: z.number() }))
      environment.catalogue = raiseFees(environment.catalogue, amount)
      return c.json({})
    })
    .post('/kept-sessions', (c) => {
      c.env.environment.keepsSessions = true
      return c.json({})
    })
    .put('/clock', async (c) => {
      const { offset } = readJson(await c.req.text(), z.strictObject({ offset: z.number().int() }))
      c.env.environment.clockOffset = offset
      return c.json({ now: c.env.environment.now() })
    })
