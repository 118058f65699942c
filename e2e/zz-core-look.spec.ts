import { test } from './shopTest.ts'
import { signIn } from './signIn.ts'
for (const theme of ['LIGHT', 'DARK'])
test(`crash ${theme}`, async ({ page, shop }) => {
  page.on('pageerror', (e) => console.log('PAGEERROR', e.message))
  await signIn(page, shop, 'jana')
    await page.addInitScript((t) => localStorage.setItem('user_color_scheme', t), theme)
  await page.goto('/')
  await page.waitForFunction(() => (window as any).probe)
  await page.waitForTimeout(1000)
  await page.evaluate(() => (window as any).probe.store.getState().setOptionalVersion('crash'))
  await page.waitForTimeout(1500)
  await page.screenshot({ path: `/tmp/rcore/crash-${theme}.png` })
  console.log(JSON.stringify(await page.evaluate(() => window.ryxPhone.calls().filter((c) => c.name.includes('crash')))).slice(0, 1500))
  await page.evaluate(() => (window as any).probe.store.getState().setOptionalVersion(null))
  await page.waitForTimeout(500)
  await page.getByText('Restartovat aplikaci').click()
  await page.getByText('Kategorie').first().waitFor()
})
