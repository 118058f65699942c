import { connectPhone } from '../../shop-server/connectPhone.ts'
import { findProduct } from '../../shop-server/testShop.ts'
import { getButton, getTitle } from '../find.ts'
import { expectToast, openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

test('a guest sees where a product can be had and how its price has moved', async ({ page, shop }) => {
  const { id: productId } = await findProduct(connectPhone(shop.apiUrl))
  await page.goto('/')

  await openRoute(page, 'RootProductDetailAvailability', { productId })
  const places = page.getByText(/^Praha - /)
  await expect(places).toHaveCount(5)
  await getButton(page, 'Rozbalit vše').click()
  await expect(places).not.toHaveCount(5)
  await getButton(page, 'Sbalit').click()
  await expect(places).toHaveCount(5)

  await openRoute(page, 'RootProductDetail', { item: { id: productId } })
  await page.getByText('Transparentní historie ceny').click()
  const dots = getButton(page, /\d Kč, \d/)
  await expect(dots).toHaveCount(3)
  await page.getByRole('radio', { name: 'Od začátku prodeje' }).click()
  await expect(dots).toHaveCount(8)
  await dots.last().click()
  const tooltip = page.getByRole('status')
  await expect(tooltip).toContainText(/^[\d\s]+Kč\d+\. \d+\. \d{4}$/)
  await expect(tooltip).toBeHidden()
})

test('a watchdog that the shop refuses keeps its form, and is then set once', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const product = await findProduct(phone)
  await startAt(page, 'RootProductWatchDog', { productId: product.id, sellingState: 'SALEABLE' })

  await getButton(page, 'Nastavit').click()
  await expect(page.getByText('Hodnota je povinná')).toBeVisible()
  await page.getByLabel('Kč vč. DPH *').fill('1 000')
  await shop.tellAnswer({ path: 'watchdogs/*', method: 'POST', status: 500 })
  await getButton(page, 'Nastavit').click()
  await expectToast(page, 'Chyba při zpracování požadavku.')

  await getButton(page, 'Nastavit').dblclick()
  await expect(getButton(page, 'Uloženo')).toBeVisible()
  await expect(getTitle(page, 'Hlídací pes')).toBeHidden()
  const { data } = await phone.send('GET 1.0/watchdogs')
  expect(data.items.filter(({ priceComparison }) => priceComparison === 1000)).toHaveLength(1)
})

test('a customer creates a list with a product, renames and deletes it', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const product = await findProduct(phone)
  await startAt(page, 'UserProductLists')
  await openRoute(page, 'RootProductAddToUserList', { productId: product.id })
  await getButton(page, 'Vytvořit nový seznam').last().click()
  await page.getByLabel('Název *').fill('Na chatu')
  await getButton(page, 'Uložit').click()
  await expectToast(page, 'Seznam produktů byl vytvořen.')

  await getButton(page, /^Na chatu 1 produkt/).click()
  await expect(page.getByText(product.name)).toBeVisible()
  await getButton(page, 'Upravit seznam').click()
  await page.getByLabel('Název').fill('Na zahradu')
  await getButton(page, 'Uložit').click()
  await expect(getTitle(page, 'Upravit seznam')).toBeHidden()

  await getButton(page, 'Upravit seznam').click()
  await expect(page.getByLabel('Název')).toHaveValue('Na zahradu')
  await getButton(page, 'Odstranit seznam').click()
  await expect(getTitle(page, 'Moje seznamy produktů')).toBeVisible()
  await expect(page.getByText('Na zahradu')).toHaveCount(0)
})

test('a product that is not in stock is bought all the same, with something that goes with it', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const { data } = await phone.send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId: 'neni-skladem' },
  })
  const product = data[0]
  await startAt(page, 'RootProductDetail', { item: product })
  await page.getByRole('checkbox', { name: /^Prodloužená záruka 1 rok/ }).click()
  await getButton(page, 'Přidat do košíku').click()
  await getButton(page, 'Přesto chci zakoupit').click()
  await expect(getTitle(page, 'Zboží jsme vložili do košíku')).toBeVisible()
  const [line] = (await phone.send('GET 1.2/cart')).data.items ?? []
  expect(line?.hooks).toMatchObject([{ product: { name: 'Prodloužená záruka 1 rok' } }])

  const groups = [{ groupId: 'notebooky', name: 'Hodí se k tomu', type: 'DOCUMENT_GROUP' }]
  await openRoute(page, 'PreBasketPage', { ...product, groups })
  await getButton(page, 'Do košíku').first().click()
  await expect.poll(async () => (await phone.send('GET 1.2/cart')).data.items?.length).toBe(2)
  await page.getByTestId('testIDPreBasketGoToBasketButton').click()
  await expect(getTitle(page, 'Košík')).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, 'Zboží jsme vložili do košíku')).toBeHidden()
})
