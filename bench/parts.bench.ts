import '../tests/fakeShop'
import { writeFileSync } from 'node:fs'
import { measure as measureClient } from './requestClient'
import { measure as measureStore } from './store'

// Jest is the quickest way to load these parts outside a phone; `npm run bench` reads the figures.
test('measure the store and the request client', async () => {
  const figures = { ...(await measureStore()), ...(await measureClient()) }
  writeFileSync(process.env.RYX_BENCH ?? '/dev/stdout', JSON.stringify(figures))
}, 60_000)
