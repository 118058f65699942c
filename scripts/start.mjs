import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { fail, findFreePort, installPackages, root, start } from './install.mjs'

const settings = join(root, '.env')
if (existsSync(settings)) process.loadEnvFile(settings)

const SHOP_PORT = Number(process.env.RYX_SHOP_PORT || 4000)
const APP_PORT = Number(process.env.RYX_APP_PORT || 8081)
const shopHost = `http://localhost:${SHOP_PORT}`
const address = `http://localhost:${APP_PORT}`

const isRyxshop = async () => {
  try {
    const response = await fetch(address, { signal: AbortSignal.timeout(5000) })
    return (await response.text()).includes('<title>Ryxshop</title>')
  } catch {
    return false
  }
}

installPackages()
const ports = [
  { name: 'RYX_SHOP_PORT', port: SHOP_PORT, free: await findFreePort(SHOP_PORT) },
  { name: 'RYX_APP_PORT', port: APP_PORT, free: await findFreePort(APP_PORT) },
]
const taken = ports.filter(({ port, free }) => port !== free)
if (taken.length === ports.length && (await isRyxshop())) {
  console.log(`\nRyxshop is running already: open ${address}`)
  process.exit(0)
}
if (taken.length > 0) {
  const choice = ports.map(({ name, free }) => `${name}=${free}`).join(' ')
  fail(
    `Taken by another program: port ${taken.map(({ port }) => port).join(' and ')}. Choose anew: ${choice} npm start`,
  )
}

console.log('Starting the local shop and the application ...')

const shop = start(`npm run --silent shop -- ${SHOP_PORT}`, { onLine: (line) => console.log(line) })
const app = start(`expo start --localhost --port ${APP_PORT}`, {
  env: {
    BROWSER: 'none',
    CI: '',
    EXPO_OFFLINE: '1',
    // Otherwise Expo announces itself in the network and downloads a debugger.
    EXPO_UNSTABLE_HEADLESS: '1',
    // A saved route table would otherwise break pages that are loaded after it.
    EXPO_NO_METRO_LAZY: '1',
    RYX_SHOP_HOST: shopHost,
  },
  // The first line of a fault says what and where; pieces of source follow it.
  onLine: (line) => /^(\S* +ERROR|Unable to) /.test(line) && console.log(line),
})

const stop = () => {
  shop.stop()
  app.stop()
}
// `SIGHUP` comes when the terminal closes.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(0))
process.on('exit', stop)
void shop.ended.then(() => fail('The local shop has ended: see the lines above.'))
void app.ended.then(() => fail(`The application's server has ended:\n${app.output()}`))

/** The first request builds the application. Doing that now spares the first visitor the wait. */
async function warmUp() {
  for (;;) {
    try {
      const page = await (await fetch(address)).text()
      const script = page.match(/<script src="([^"]+)"/)?.[1]
      if (script) await (await fetch(new URL(script.replaceAll('&amp;', '&'), address))).text()
      return
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 300))
    }
  }
}
await warmUp()
console.log(`\nRyxshop is running: open ${address}  (Ctrl+C stops it and the shop)`)
