import { chromium, devices } from '@playwright/test'
import config from '../playwright.config.ts'
import { connectDoors } from '../shop-server/connectDoors.ts'
const shop = connectDoors('http://localhost:4320', 'production')
await shop.reset()
const browser = await chromium.launch(config.use?.launchOptions)
for (const variant of ['rows', 'grid']) for (const rate of [1, 4]) {
  const worst: string[] = []
  for (let run = 0; run < 5; run++) {
    const context = await browser.newContext({ ...devices['Pixel 7'], viewport: { width: 390, height: 844 }, locale: 'cs-CZ' })
    const page = await context.newPage()
    await page.goto('http://localhost:4320/')
    await page.getByRole('tab', { name: /hled/i }).click()
    const field = page.getByTestId('testIDSearchInputTest')
    await field.waitFor()
    await field.fill('kabel')
    if (variant === 'grid') await page.getByRole('button', { name: 'Zobrazit produkty v mřížce' }).click()
    await page.getByTestId('testIDProductTileContainer').first().waitFor()
    await field.fill(''); await page.waitForTimeout(1300)
    const cdp = await context.newCDPSession(page)
    await cdp.send('Emulation.setCPUThrottlingRate', { rate })
    await page.evaluate(() => {
      const w = window as any
      w.tasks = []
      new PerformanceObserver((l) => l.getEntries().forEach((e) => w.tasks.push(Math.round(e.duration)))).observe({ type: 'longtask' })
      w.delays = []
      const field = document.activeElement!
      field.addEventListener('input', (e) => { w.delays.push(Math.round(performance.now() - e.timeStamp)) }, true)
      w.events = []
      new PerformanceObserver((l) => l.getEntries().forEach((e: any) => e.name === 'keydown' && w.events.push(Math.round(e.processingStart - e.startTime)))).observe({ type: 'event', durationThreshold: 16 } as any)
    })
    await shop.tellAnswer({ path: 'search/products', delay: 250 })
    await field.pressSequentially('sluch', { delay: 30 })
    await page.waitForTimeout(1000)
    await field.pressSequentially('atka bezdratova bila cerna zelena', { delay: 20 })
    const [tasks, delays, events] = await page.evaluate(() => [(window as any).tasks, (window as any).delays, (window as any).events])
    worst.push(`${Math.max(0, ...events)} (tasks ${tasks.join(' ')})`)
    if ((await field.inputValue()) !== 'sluchatka bezdratova bila cerna zelena') console.log('LOST', await field.inputValue())
    await context.close()
  }
  console.log(variant, `x${rate}`, worst.join(' | '))
}
await browser.close()
