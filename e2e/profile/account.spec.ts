import { findGoods } from '../../shop-server/testShop.ts'
import { startAt } from '../phone.ts'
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

  await page.getByRole('button', { name: 'RYX.Klub 2480' }).click()
  await expect(page.getByText('Máte 2480 bodů')).toBeVisible()
  await page.getByRole('button', { name: 'Stránka 3' }).click()
  await expect(page.getByText('Registrace do klubu')).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Moje nákupy' }).click()
  await expect(page.getByRole('button', { name: 'Kupóny 6' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Pojistné smlouvy 18' })).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Můj obsah' }).click()
  await page.getByRole('button', { name: 'Hlídání cen a novinek 2' }).click()
  await page.getByRole('button', { name: `Zrušit hlídání: ${watched?.name}` }).click()
  await expect(page.getByRole('button', { name: /^Zrušit hlídání/ })).toHaveCount(1)
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Hlídání cen a novinek 1' })).toBeVisible()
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

test('a customer takes a new picture, signs out, and nothing of the account stays', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const { data: before } = await phone.send('GET 1.0/user/data')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  await page.evaluate(() =>
    window.ryxPhone.choose('mediaPicker.pick', {
      kind: 'success',
      answer: [{ uri: 'data:image/png;base64,iVBORw0KGgo=', fileName: 'ja.png', type: 'image/png', id: '1' }],
    }),
  )
  await page.getByRole('button', { name: 'Změnit profilový obrázek' }).click()
  await expect.poll(async () => (await phone.send('GET 1.0/user/data')).data.avatar).not.toBe(before.avatar)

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
