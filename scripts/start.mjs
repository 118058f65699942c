import { fail, installPackages, isPortFree, start } from './install.mjs'

const SHOP_PORT = Number(process.env.RYX_SHOP_PORT ?? 4000)
const APP_PORT = Number(process.env.RYX_APP_PORT ?? 8081)

installPackages()
for (const [port, name] of [
  [SHOP_PORT, 'RYX_SHOP_PORT'],
  [APP_PORT, 'RYX_APP_PORT'],
]) {
  if (!(await isPortFree(port))) {
    fail(
      `Port ${port} is taken by another program. Stop that one, or choose another port: ${name}=${port + 1} npm start`,
    )
  }
}

const shopHost = `http://localhost:${SHOP_PORT}`
const address = `http://localhost:${APP_PORT}`
console.log('Starting the local shop and the application ...')

const shop = start(`npm run --silent shop -- ${SHOP_PORT}`)
const app = start(`expo start --port ${APP_PORT}`, {
  env: { BROWSER: 'none', EXPO_OFFLINE: '1', CI: '', RYX_SHOP_HOST: process.env.RYX_SHOP_HOST ?? shopHost },
  onLine: (line) => /error|unable/i.test(line) && console.log(line),
})

const stop = () => {
  shop.stop()
  app.stop()
}
process.on('SIGINT', () => process.exit(0))
process.on('SIGTERM', () => process.exit(0))
process.on('exit', stop)
shop.ended.then(() => fail(`The local shop has ended:\n${shop.output()}`))
app.ended.then(() => fail(`The application's server has ended:\n${app.output()}`))

/** The first opening builds the application; doing it now spares the customer of the browser that wait. */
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
console.log(`\nRyxshop is running: open ${address}  (the local shop answers at ${shopHost}; Ctrl+C stops both)`)
