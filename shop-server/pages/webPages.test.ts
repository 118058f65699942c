import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type RunningShop, startShop } from '../startShop.ts'

const SCRIPT = '_expo/static/js/web/index-0123456789abcdef0123456789abcdef.js'
let folder: string
let shop: RunningShop

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'web-'))
  await mkdir(join(folder, SCRIPT, '..'), { recursive: true })
  await writeFile(join(folder, 'index.html'), '<title>Ryxshop</title>')
  await writeFile(join(folder, SCRIPT), 'start()')
  shop = await startShop({ webFolder: folder })
})
afterAll(async () => {
  await shop.close()
  await rm(folder, { recursive: true })
})

it.each([
  { path: '', text: '<title>Ryxshop</title>', cache: 'no-cache' },
  { path: 'kosik/doprava?x=1', text: '<title>Ryxshop</title>', cache: 'no-cache' },
  { path: SCRIPT, text: 'start()', cache: 'public, max-age=31536000, immutable' },
  { path: '..%2F..%2F..%2Fetc%2Fpasswd', text: '<title>Ryxshop</title>', cache: 'no-cache' },
])('the application’s address "$path" gets its file, else the one page', async ({ path, text, cache }) => {
  const response = await fetch(`${shop.url}/${path}`)
  expect([response.status, await response.text(), response.headers.get('Cache-Control')]).toEqual([200, text, cache])
})

it('scripts travel compressed', async () => {
  expect((await fetch(`${shop.url}/${SCRIPT}`)).headers.get('Content-Encoding')).toBe('gzip')
})

it('the API keeps its own answers beside the pages', async () => {
  expect((await fetch(`${shop.url}/mobileapi2/1.0/nic`)).status).toBe(401)
})
