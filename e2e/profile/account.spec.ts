import type { Page } from '@playwright/test'
import { findGoods } from '../../shop-server/testShop.ts'
import { getButton } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

test('the account home shows what waits, and each entry opens', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const [watched, other] = await findGoods(phone)
  for (const { id: productId } of [watched, other].filter((product) => product !== undefined)) {
    await phone.send('POST 1.0/watchdogs/:productId/availability', { params: { productId }, body: { note: '' } })
  }
  await page.goto('/')
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  await expect(page.getByText('Jana Veselá')).toBeVisible()

  const visitedTile = getButton(page, `Vybrat: ${watched?.name}`)
  await page.getByRole('button', { name: 'Technický dotaz' }).click()
  await expect(page.getByText('Naposledy navštívené produkty').filter({ visible: true })).toBeVisible()
  await expect(visitedTile).toHaveCount(0)
  await page.goBack()

  await page.getByRole('button', { name: 'RYX.Klub 2480' }).click()
  await expect(page.getByText('Máte 2480 bodů')).toBeVisible()
  await page.getByRole('button', { name: 'Stránka 3' }).click()
  await expect(page.getByText('Registrace do klubu')).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Moje nákupy' }).click()
  await expect(page.getByRole('button', { name: 'Kupóny 7' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Pojistné smlouvy 18' })).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Můj obsah' }).click()
  await page.getByRole('button', { name: 'Hlídání cen a novinek 2' }).click()
  await page.getByRole('button', { name: `Zrušit hlídání: ${watched?.name}` }).click()
  await expect(page.getByRole('button', { name: /^Zrušit hlídání/ })).toHaveCount(1)
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Hlídání cen a novinek 1' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Oblíbené produkty 6' })).toBeVisible()
  await openRoute(page, 'RootProductDetail', { item: watched })
  await page.getByTestId('testIDAddToFavoriteButton').click()
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Oblíbené produkty 5' })).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Technický dotaz' }).click()
  await expect(visitedTile).toBeVisible()
})

test('consents pressed quickly are saved in their order, and a refused one goes back', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await startAt(page, 'AdditionalSettings')
  await page.getByRole('checkbox', { name: 'SMS nabídky' }).waitFor()
  await shop.tellAnswer({ method: 'PATCH', path: 'user/marketing-settings', delay: 500, status: 500 })
  for (const name of ['SMS nabídky', 'Dotazníky', 'Odběr novinek z Plim magazínu']) {
    await page.getByRole('checkbox', { name }).click()
  }
  await expect(page.getByText('Nepodařilo se změnit nastavení.')).toBeVisible()
  await expect(page.getByRole('checkbox', { name: 'SMS nabídky' })).not.toBeChecked()
  await expect(page.getByRole('checkbox', { name: 'Odběr novinek z Plim magazínu' })).toBeChecked()
  expect((await phone.send('GET 1.0/user/marketing-settings')).data).toMatchObject({
    sms: false,
    questionnaires: false,
    plimMagNews: true,
  })
})

const PLACE = 'Exif: 50.1,14.4'

/** A photo just too large for the shop, with the place where it was taken behind its first mark. */
const takePhoto = async (page: Page) => {
  const base64 = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 1300, height: 1000 })
    const pixels = new Uint32Array(canvas.width * canvas.height).map(() => Math.random() * 2 ** 32)
    const picture = new ImageData(new Uint8ClampedArray(pixels.buffer), canvas.width)
    canvas.getContext('2d')?.putImageData(picture, 0, 0)
    return canvas.toDataURL('image/jpeg', 1).replace(/^.*,/, '')
  })
  const photo = Buffer.from(base64, 'base64')
  expect(photo.length).toBeGreaterThan(3_000_000)
  const place = Buffer.concat([Buffer.from([0xff, 0xe1, 0, PLACE.length + 2]), Buffer.from(PLACE)])
  return Buffer.concat([photo.subarray(0, 2), place, photo.subarray(2)])
}

test('a customer takes a new picture, signs out, and nothing of the account stays', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const { data: before } = await phone.send('GET 1.0/user/data')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  const pick = async (buffer: Buffer) => {
    const library = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: 'Změnit profilový obrázek' }).click()
    await (await library).setFiles({ name: 'IMG_1.jpg', mimeType: 'image/jpeg', buffer })
  }
  // A photo that cannot be drawn anew keeps the place where it was taken, so it must not be sent.
  await pick(Buffer.from(PLACE))
  await expect(page.getByText('Nepodařilo se změnit avatar.')).toBeVisible()
  expect((await phone.send('GET 1.0/user/data')).data.avatar).toBe(before.avatar)
  await pick(await takePhoto(page))
  const readAvatar = async () => (await phone.send('GET 1.0/user/data')).data.avatar ?? ''
  await expect.poll(readAvatar).not.toBe(before.avatar)
  const avatar = await page.request.get(await readAvatar())
  expect((await avatar.body()).includes(PLACE)).toBe(false)

  await page.getByRole('button', { name: 'Odhlásit se' }).click()
  await expect(page.getByRole('button', { name: 'Přihlásit se' })).toBeVisible()
  await expect(page.getByText('Jana Veselá')).toHaveCount(0)
  await expect(page.getByText('Technický dotaz')).toHaveCount(0)
  await expect.poll(async () => (await phone.send('GET 1.0/user/data')).status).toBe(401)
})

test('an account is deleted after a question; a refusal leaves the customer signed in', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'novy')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  await page.getByRole('button', { name: 'Soukromí' }).click()
  await page.getByRole('button', { name: 'Správa osobních údajů' }).click()
  await page.getByRole('button', { name: 'Smazání účtu' }).click()
  await page.getByRole('button', { name: 'Smazat účet' }).click()
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Smazat účet' })

  await shop.tellAnswer({ path: 'user/cancellation', status: 500 })
  await confirm.click()
  await expect(page.getByText('Smazání účtu se nepodařilo.')).toBeVisible()
  await confirm.click()
  await expect(page.getByText('Na základě požadavku jsme vám smazali účet')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Přihlásit se' })).toBeVisible()

  const { status } = await phone.send('POST 1.0/user/login', { body: { login: 'novy', password: 'heslo123' } })
  expect(status).toBe(401)
})
