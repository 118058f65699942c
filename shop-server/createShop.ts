import { type Context, Hono } from 'hono'
import { cors } from 'hono/cors'
import { drawPicture } from '../fixtures/pictures/drawPicture.ts'
import type { SampleShop } from '../fixtures/SampleShop.ts'
import { createCatalogue } from './catalogue/Catalogue.ts'
import { createApi } from './createApi.ts'
import { createEnvironment } from './createEnvironment.ts'
import { checkCaller, createDoors } from './doors.ts'
import type { Environment } from './Environment.ts'
import { endpoints } from './endpoints/endpoints.ts'
import { createPdf } from './pages/createPdf.ts'
import { drawTestCases } from './pages/drawTestCases.ts'
import { createPaymentPages } from './pages/paymentPages.ts'
import { createWebPages } from './pages/webPages.ts'
import { answerFailure } from './ShopFailure.ts'
import { checkSignature } from './signing.ts'

type Parts = { sample: SampleShop; signingKey: string; hasDoors: boolean; webFolder?: string }

const DAY_OF_CACHE = 'public, max-age=86400'
const PREFLIGHT_SECONDS = 7200
const PRODUCTION = 'production'

export const createShop = ({ sample, signingKey, hasDoors, webFolder }: Parts) => {
  const catalogue = createCatalogue(sample)
  const environments = new Map<string, Environment>()

  const openEnvironment = (name: string, isFresh = false) => {
    const known = isFresh ? undefined : environments.get(name)
    const environment = known ?? createEnvironment(name, catalogue)
    environments.set(name, environment)
    return environment
  }

  const api = createApi(endpoints)
  const doors = createDoors()
  const paymentPages = createPaymentPages()

  /** Any web page that is open on this computer can call the shop, so only a signed call opens an environment. */
  const callApi = async (c: Context, name: string) => {
    checkSignature({ headers: c.req.raw.headers, signingKey, shopTime: environments.get(name)?.now() })
    const environment = openEnvironment(name)
    const answer = await api.fetch(c.req.raw, { environment })
    answer.headers.set('Date', new Date(environment.now()).toUTCString())
    return answer
  }

  const shop = new Hono().onError((failure, c) => answerFailure(c, failure))
  if (hasDoors) {
    // Before the CORS headers, which would open the test doors to web pages.
    shop.all('/:environment/test-doors/*', (c) => {
      checkCaller(c.req.raw)
      const name = c.req.param('environment')
      return doors.fetch(c.req.raw, { environment: openEnvironment(name), reset: () => openEnvironment(name, true) })
    })
  }
  shop
    .use(cors({ origin: '*', exposeHeaders: ['X-Set-Cookie', 'Last-Modified', 'Date'], maxAge: PREFLIGHT_SECONDS }))
    .all('/mobileapi2/*', (c) => callApi(c, PRODUCTION))
    .all('/:environment/mobileapi2/*', (c) => callApi(c, c.req.param('environment')))
    .all('/:environment/payment/*', (c) => {
      const environment = environments.get(c.req.param('environment'))
      return environment ? paymentPages.fetch(c.req.raw, { environment }) : c.notFound()
    })

  shop.get('/:environment/uploads/:id', (c) => {
    const upload = environments.get(c.req.param('environment'))?.uploads.get(c.req.param('id'))
    return upload ? c.body(upload.content, 200, { 'Content-Type': upload.type }) : c.notFound()
  })
  shop.on('GET', ['/obrazek/*', '/:key/obrazek'], (c) => {
    const picture = drawPicture(c.req.path)
    return picture === undefined
      ? c.notFound()
      : c.body(picture, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': DAY_OF_CACHE })
  })
  shop.get('/ukazka.pdf', (c) =>
    c.body(Buffer.from(createPdf(['Ryxshop', 'Ukázkový dokument']), 'base64'), 200, {
      'Content-Type': 'application/pdf',
    }),
  )
  shop.get('/:environment/products/test-cases', (c) => c.html(drawTestCases(catalogue)))
  if (webFolder === undefined) {
    shop.get('/', (c) =>
      c.text('This is the local shop of Ryxshop. "npm start" says where the application itself is to be opened.'),
    )
  } else {
    shop.route('/', createWebPages(webFolder))
  }
  return shop
}
