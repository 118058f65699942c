import type { Page, Route } from '@playwright/test'
import { getButton, getLink, getTitle } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

const FAILED = 'Nepodařilo se založit reklamaci.'
const FILED = 'Reklamace byla úspěšně založena.'

const MEGABYTE = 1_000_000
const PICTURE = { fileName: 'displej.png', type: 'image/png', size: MEGABYTE }
const VIDEO = { fileName: 'zavada.mp4', type: 'video/mp4', size: 40 * MEGABYTE }

/** The customer will choose these files in the phone's library. */
const offerFiles = (page: Page, chosen: (typeof PICTURE)[]) =>
  page.evaluate((files) => {
    const answer = files.map(({ size, ...file }) => ({
      ...file,
      id: file.fileName,
      uri: URL.createObjectURL(new Blob([new Uint8Array(size)])),
    }))
    window.ryxPhone.choose('mediaPicker.pick', { kind: 'success', answer })
  }, chosen)

test('a complaint of one of several pieces goes out with its files and stands in the list', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'firma')
  const { data: purchases } = await phone.send('POST 1.1/rma/products', { body: { query: '' } })
  const purchase = purchases.items.find(({ serialNumbers }) => serialNumbers.length === 3)
  const { name = '' } = purchase?.product ?? {}
  const second = String(purchase?.serialNumbers[1])
  await startAt(page, 'ComplaintsMenu')
  await getButton(page, 'Nová reklamace').click()
  await page.getByRole('textbox').fill(name)
  await getButton(page, `Reklamovat: ${name}`).first().click()
  await getButton(page, `Reklamovat: sériové číslo ${second}`).click()

  await expect(getButton(page, `Zkopírovat: Sériové číslo: ${second}`)).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await getButton(page, 'Reklamovat').click()
  await expect(page.getByText('Toto pole je povinné.')).toBeVisible()
  const fault = page.getByRole('textbox', { name: 'Popište závadu' })
  await fault.fill('Nejde zapnout.')
  await getLink(page, name).click()
  await expect(getTitle(page, name)).toBeVisible()
  await page.goBack()
  await expect(fault).toHaveValue('Nejde zapnout.')
  await page.getByRole('combobox').click()
  await page.getByRole('radio', { name: 'Výměna' }).click()
  await offerFiles(page, [PICTURE, PICTURE, VIDEO])
  await getButton(page, 'Nahrát fotografie nebo video').click()
  await getButton(page, 'Odebrat přílohu displej.png').first().click()
  await expect(getButton(page, /^Odebrat přílohu/)).toHaveCount(2)

  await shop.tellAnswer({ method: 'POST', path: 'rma', status: 500 })
  await getButton(page, 'Reklamovat').click()
  await expect(page.getByText(FAILED)).toBeVisible()
  await shop.tellAnswer({ method: 'POST', path: 'rma', status: 413, body: { code: 1014 } })
  await getButton(page, 'Reklamovat').click()
  await expect(page.getByText('Maximální velikost fotografie může být 3 MB.')).toBeVisible()
  await getButton(page, 'Reklamovat').dblclick()
  await expect(page.getByText(FILED)).toBeVisible()
  const { data: complaints } = await phone.send('GET 1.0/rma')
  expect(complaints.items.filter(({ product }) => product.id === purchase?.product.id)[0]).toMatchObject({
    disputeStateMessage: `Výměna ${second}: Nejde zapnout. (displej.png, zavada.mp4)`,
  })

  await getButton(page, 'Rozumím').click()
  await expect(page.getByText('46 reklamací')).toBeVisible()
  await expect(page.getByRole('link', { name }).first()).toBeVisible()
  await getButton(page, 'Zobrazit: Všechny reklamace').click()
  await page.getByRole('radio', { name: 'Vyřízené reklamace' }).click()
  await getButton(page, 'Zavřít').click()
  await expect(page.getByText('46 reklamací')).toBeVisible()
  await getButton(page, 'Zobrazit: Všechny reklamace').click()
  await page.getByRole('radio', { name: 'Nová reklamace' }).click()
  await getButton(page, 'Potvrdit').click()
  await expect(page.getByText('7 nových reklamací')).toBeVisible()
  await getButton(page, 'Zpět').click()
  await expect(getButton(page, 'Založené reklamace')).toBeVisible()
})

test('a complaint whose answer gets lost counts as filed, and one that never arrived does not', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const countComplaints = async () => (await phone.send('GET 1.0/rma')).data.pager.itemsTotal
  const before = await countComplaints()
  await startAt(page, 'ComplaintProductListPage')
  await getButton(page, /^Reklamovat: /)
    .first()
    .click()
  await page.getByRole('dialog').getByRole('button', { name: 'Reklamovat' }).click()
  await page.getByRole('textbox', { name: 'Popište závadu' }).fill('Nejde zapnout.')
  // The dialog fades away over the page.
  await expect(getButton(page, 'Reklamovat')).toHaveCount(1)

  const cut = (route: Route) => (route.request().method() === 'POST' ? route.abort() : route.fallback())
  await page.route('**/rma', cut)
  await getButton(page, 'Reklamovat').click()
  await expect(page.getByText('Chyba připojení')).toBeVisible()
  await page.unroute('**/rma', cut)
  expect(await countComplaints()).toBe(before)

  await shop.tellAnswer({ method: 'POST', path: 'rma', isServed: true, status: 502 })
  await getButton(page, 'Reklamovat').click()
  await expect(page.getByText(FILED)).toBeVisible()
  expect(await countComplaints()).toBe(before + 1)
})

test('invoices turn their pages, are shared as files and lead to their orders', async ({ page, shop }) => {
  await signIn(page, shop, 'firma')
  await startAt(page, 'UserInvoices')
  await getButton(page, 'Stránka 3').click()
  await expect(getButton(page, 'Stránka 3, právě zobrazená')).toBeVisible()

  // Another filter begins with its first page, and the list never says meanwhile that it is empty.
  await page.evaluate(() => {
    const note = () => document.body.textContent.includes('Nemáte žádné') && Object.assign(window, { wasEmpty: true })
    new MutationObserver(note).observe(document.body, { childList: true, subtree: true })
  })
  await getButton(page, 'Všechny faktury').click()
  await page.getByRole('radio', { name: 'Nezaplacené' }).click()
  await expect(getButton(page, /^Číslo faktury/)).toHaveCount(3)
  expect(await page.evaluate(() => 'wasEmpty' in window)).toBe(false)

  const invoice = getButton(page, /^Číslo faktury/).first()
  const code = (await invoice.textContent()) ?? ''
  await shop.tellAnswer({ path: `invoice/${code}/pdf`, body: { pdf: 'JVBERi0=', code: '' } })
  await invoice.click()
  await expect(page.getByText('Chybí PDF soubor.')).toBeVisible()
  await page.route('**/pdf', (route) => route.abort(), { times: 1 })
  await invoice.click()
  await expect(page.getByText('Chyba připojení')).toBeVisible()
  const download = page.waitForEvent('download')
  await invoice.click()
  expect((await download).suggestedFilename()).toBe(`${code}.pdf`)

  await getButton(page, /^Objednávka/)
    .first()
    .click()
  await expect(page.getByText('Detail objednávky')).toBeVisible()
  await page.goBack()
  await expect(invoice).toBeVisible()
})

test('a search keeps what is typed through failures, and can be begun anew', async ({ page, shop }) => {
  await signIn(page, shop, 'firma')
  await startAt(page, 'UserDeliverySearchNotes')
  await expect(getButton(page, /^Kód/).first()).toBeVisible()
  const field = page.getByRole('textbox', { name: 'číslo dodacího listu' })
  await shop.tellAnswer({ path: 'delivery/a%2Fb', status: 500 })
  await field.fill('a/b')
  await getButton(page, 'Opakovat').click()
  await expect(page.getByText('Nic jsme nenašli')).toBeVisible()
  await expect(field).toHaveValue('a/b')
  await getButton(page, 'Zobrazit všechny dodací listy').click()
  await expect(getButton(page, /^Kód/).first()).toBeVisible()
  await expect(field).toHaveValue('')
  await field.fill('..')
  await expect(page.getByText('Nic jsme nenašli')).toBeVisible()

  await openRoute(page, 'Insurances')
  await getButton(page, 'Stránka 2').click()
  await expect(getButton(page, 'Stránka 2, právě zobrazená')).toBeVisible()
  await getButton(page, 'Vyhledat').click()
  await page.getByRole('textbox', { name: 'číslo smlouvy, produkt' }).fill('neexistuje')
  await getButton(page, 'Zobrazit všechny pojistné smlouvy').click()
  await expect(getButton(page, 'Stránka 2, právě zobrazená')).toBeVisible()
})

test('vouchers are copied, redeemed and found by their state', async ({ page, shop }) => {
  await signIn(page, shop, 'jana')
  await startAt(page, 'Vouchers')
  await getButton(page, 'Jak uplatnit').first().click()
  await page.getByRole('dialog').getByRole('button', { name: 'Zkopírovat kód RYX200' }).click()
  await expect(page.getByText('Zkopírováno do schránky')).toBeVisible()
  await getButton(page, 'Zavřít').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.getByRole('button', { name: 'Uplatnit', exact: true }).first().dblclick()
  await expect.poll(() => page.evaluate(() => window.ryxPhone.calls('links.openURL'))).toHaveLength(1)
  await page.getByTestId('testIDSwitchVoucherButton').click()
  await page.getByTestId('testIDUsedVoucherButton').click()
  await expect(page.getByTestId('testIDUsedVoucherInfoText')).toHaveCount(3)
  await expect(getButton(page, /^Zkopírovat kód/)).toHaveCount(0)
})
