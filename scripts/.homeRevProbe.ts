import { writeFileSync } from 'node:fs'
import { withBrowser } from '/work/main/scripts/browser.ts'
const [folder='dist/homeRev', wait='1500', profile=''] = process.argv.slice(2)
await withBrowser(async (open, shop) => {
  const doors = shop.environment('production')
  await doors.tellAnswer({ path: '*', delay: 100, times: 1e6 })
  for (let run = 0; run < 3; run++) {
    const page = await open({ path: '/favicon.ico' })
    const s = await page.context().newCDPSession(page)
    await s.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    await page.addInitScript(() => {
      (window as any).shifts = []; (window as any).long = []
      new PerformanceObserver(l => { for (const e of l.getEntries() as any) (window as any).shifts.push([Math.round(e.startTime), +e.value.toFixed(4), e.sources.map((x:any)=>(x.node?.dataset?.testid||x.node?.textContent?.slice(0,30)||x.node?.nodeName)+' '+Math.round(x.previousRect.y)+'>'+Math.round(x.currentRect.y)).slice(0,3).join('|')]) }).observe({ type: 'layout-shift', buffered: true } as any)
      new PerformanceObserver(l => { for (const e of l.getEntries()) (window as any).long.push([Math.round(e.startTime), Math.round(e.duration)]) }).observe({ type: 'longtask', buffered: true } as any)
    })
    if (profile && run === 2) { await s.send('Profiler.enable'); await s.send('Profiler.setSamplingInterval', { interval: 500 }); await s.send('Profiler.start') }
    await page.goto(new URL('/', page.url()).href)
    await page.locator('[data-testid="testIDCategoryItem"]').first().waitFor()
    const menu = await page.evaluate(() => Math.round(performance.now()))
    await page.waitForTimeout(+wait)
    const r = await page.evaluate(async () => {
      const view = document.querySelector('[data-testid="testIDHomePageSectionList"]')!
      const next = () => new Promise<number>(r => requestAnimationFrame(r))
      const start = performance.now(); const slow: string[] = []; let last = await next(); let n = 0; let still = 0
      while (still < 30 && n < 400) {
        const before = view.scrollTop; view.scrollTop += 60; still = view.scrollTop === before ? still + 1 : 0
        const now = await next(); n++
        if (now - last > 34) slow.push(`${Math.round(now - last)}ms@${Math.round(view.scrollTop)}`)
        last = now
      }
      return { start: Math.round(start), n, slow, long: (window as any).long, shifts: (window as any).shifts, h: view.scrollHeight, tiles: view.querySelectorAll('[data-testid="testIDProductTile"]').length, nodes: document.querySelectorAll('*').length }
    })
    console.log('menu', menu, JSON.stringify(r))
    if (profile && run === 2) {
      const { profile: p } = await s.send('Profiler.stop')
      writeFileSync('/tmp/homeRev/p.cpuprofile', JSON.stringify(p))
    }
    await page.context().close()
  }
}, folder)
