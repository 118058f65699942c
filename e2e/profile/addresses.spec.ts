import { fillCart, orderCart } from '../../shop-server/testShop.ts'
import { getButton, getField } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

test('a customer adds a delivery address, changes and removes it', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await startAt(page, 'Settings')
  await page.getByRole('button', { name: 'Doručovací adresy 2' }).click()
  await page.getByRole('button', { name: 'Přidat', exact: true }).click()

  await page.getByRole('button', { name: 'Uložit změny' }).click()
  await expect(page.getByText('tento údaj je povinný')).toHaveCount(4)
  await page.getByLabel('Adresát *').fill('Chata')
  await page.getByRole('combobox').click()
  await page.getByRole('radio', { name: 'Slovensko' }).click()
  await page.getByLabel('Ulice a číslo popisné *').fill('Lesní 7')
  await page.getByLabel('Obec *').fill('Martin')
  await page.getByLabel('PSČ *').fill('036 01')
  // As long as a finger needs: the tabs that come back with the end of typing must not take the button's place.
  await page.getByRole('button', { name: 'Uložit změny' }).click({ delay: 100 })
  await expect(page.getByText('036 01, Martin')).toBeVisible()
  await expect(page.getByText('Slovensko')).toBeVisible()

  const { items } = (await phone.send('GET 1.0/user/deliveryAddresses')).data
  // Another device changes the same address.
  await phone.send('PATCH 1.0/user/deliveryAddresses', {
    body: items.filter(({ addressee }) => addressee === 'Chata').map((address) => ({ ...address, city: 'Žilina' })),
  })
  await page.getByRole('button', { name: 'Upravit: Chata' }).click()
  await page.getByLabel('Ulice a číslo popisné *').fill('Lesní 9')
  await page.getByRole('button', { name: 'Uložit změny' }).click()
  await expect(page.getByText('Lesní 9')).toBeVisible()
  await expect(page.getByText('036 01, Žilina')).toBeVisible()

  const remove = async (name: string | RegExp) => {
    await page.getByRole('button', { name }).first().click()
    await page.getByRole('dialog').getByRole('button', { name: 'Smazat' }).click()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
  await remove('Smazat: Chata')
  await expect(page.getByText('Lesní 9')).toHaveCount(0)
  await remove(/^Smazat:/)
  await expect(page.getByRole('button', { name: /^Smazat:/ })).toHaveCount(1)
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Doručovací adresy 1' })).toBeVisible()
})

test('a new e-mail is saved only with the right password', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await startAt(page, 'RootBillingAddress')
  const save = page.getByRole('button', { name: 'Aktualizovat údaje' })
  const field = page.getByRole('textbox', { name: 'Heslo' })
  const confirm = async (password: string) => {
    await save.click()
    await expect(field).toHaveValue('')
    await field.fill(password)
    await page.getByRole('button', { name: 'Uložit', exact: true }).click()
    await save.click()
  }

  await page.getByLabel('E-mail *').fill('jana.nova@example.com')
  await confirm('spatne')
  await expect(page.getByText('Nesprávný login nebo heslo.')).toBeVisible()
  await confirm('heslo123')
  await expect(page.getByText('Aktualizace registračních údajů')).toBeVisible()
  await expect(save).toHaveCount(0)
  expect((await phone.send('GET 1.0/user/data')).data.email).toBe('jana.nova@example.com')
})

test('account data keep what was changed elsewhere, and the former e-mail needs no password', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const readUser = async () => (await phone.send('GET 1.0/user/data')).data
  const user = await readUser()
  await startAt(page, 'RootBillingAddress')
  await getField(page, 'E-mail *').fill('jana.nova@example.com')
  await getButton(page, 'Aktualizovat údaje').click()
  await getButton(page, 'Zavřít').click()
  await getField(page, 'E-mail *').fill(user.email)
  await getField(page, 'Jméno *').fill('Janička')

  await phone.send('PATCH 1.0/user/data', { body: { ...user, city: 'Žilina', password: '', companyDTO: null } })
  await getButton(page, 'Aktualizovat údaje').click()
  await expect(page.getByText('Aktualizace registračních údajů')).toBeVisible()
  expect(await readUser()).toMatchObject({ email: user.email, firstName: 'Janička', city: 'Žilina' })
})

test('the checkout knows of an address that was added elsewhere since the application started', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await page.clock.install()
  const firstReading = page.waitForResponse('**/user/deliveryAddresses')
  await page.goto('/')
  await firstReading
  const { items } = (await phone.send('GET 1.0/user/deliveryAddresses')).data
  const body = items.slice(-1).map((address) => ({ ...address, id: null, addressee: 'Chata' }))
  await phone.send('POST 1.0/user/deliveryAddresses', { body })
  await page.clock.runFor(61_000)

  await openRoute(page, 'RootBasketPayAndPlace')
  await getButton(page, 'Upravit adresu').click()
  await expect(page.getByRole('radio', { name: /^Chata/ })).toBeVisible()
})

test('the thank-you page tells whether the order is paid, and never leads back into the checkout', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  const { order, nextSteps } = await orderCart(phone)
  await startAt(page, 'RootBasket')
  await openRoute(page, 'RootBasketPayAndPlace')
  await openRoute(page, 'RootThankYou', {
    order: { id: order.orderId, number: order.orderNumber },
    payment: { name: order.payName },
    shipping: { name: order.transportName, variant: 'PERSONAL' },
    shopDto: order.shopDto,
    nextSteps,
  })
  await expect(page.getByText(`${order.payName} - nezaplaceno`)).toBeVisible()

  await page.getByRole('button', { name: /^Detail pobočky/ }).click()
  await fetch(order.paymentUrl ?? '', { method: 'POST' })
  await page.goBack()
  await expect(page.getByText(`${order.payName} - zaplaceno`)).toBeVisible()

  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
  await expect(page.getByText('Děkujeme za vaši objednávku')).toHaveCount(0)
})
