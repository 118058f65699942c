import { connectPhone } from '../../shop-server/connectPhone.ts'
import { findGoods, findProduct } from '../../shop-server/testShop.ts'
import { getButton, getLink, getTitle } from '../find.ts'
import { startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { fillSignIn } from '../signIn.ts'

test('from a listing through a configured computer to the basket, and back to give it another part', async ({
  page,
}) => {
  await startAt(page, 'SpecCategoryList', { id: 'herni-pocitace', name: 'Herní počítače' })
  await page
    .getByText(/^RYX Gaming Sestava/)
    .first()
    .click()

  const price = page.getByTestId('testIDCompletePrice').filter({ visible: true }).last()
  const readPrice = async () => Number((await price.textContent())?.replace(/\D/g, ''))
  await expect(getButton(page, 'Přidat do košíku')).toBeVisible()
  const basePrice = await readPrice()
  await getButton(page, /^Druhý disk/).click()
  const dearer = page.getByRole('radio', { name: /\+/ }).first()
  const difference = Number((await dearer.textContent())?.split('+')[1]?.replace(/\D/g, ''))
  await dearer.click()
  await expect.poll(readPrice).toBe(basePrice + difference)

  await getButton(page, 'Přidat do košíku').click()
  await getButton(page, 'Přejít do košíku').click()
  await expect(getTitle(page, 'Košík')).toBeVisible()
  await expect(
    page
      .getByText(/^RYX Gaming Sestava/)
      .filter({ visible: true })
      .first(),
  ).toBeVisible()

  await getButton(page, /^Prodloužená záruka/).click()
  await page.getByRole('radio', { name: /^1 rok/ }).click()
  await getButton(page, 'Potvrdit').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  const warranty = page.getByText('Prodloužená záruka 1 rok', { exact: true }).filter({ visible: true })
  await expect(warranty).toBeVisible()

  await page.goto('/')
  await getButton(page, /^Košík/).click()
  await getLink(page, /^RYX Gaming Sestava/).click()
  await expect(getButton(page, 'V košíku')).toBeVisible()
  await expect.poll(readPrice).toBe(basePrice + difference)
  await getButton(page, /^Chlazení/).click()
  await page.getByRole('radio', { name: /\+/ }).first().click()
  await getButton(page, 'Změnit konfiguraci').click()
  await getButton(page, 'Přejít do košíku').click()
  await expect(warranty).toBeVisible()
})

test('a guest signs in to be told when a sold-out product is back, and returns to it', async ({ page, shop }) => {
  const { data } = await connectPhone(shop.apiUrl).send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId: 'vyprodany' },
  })
  await startAt(page, 'RootProductDetail', { item: { id: data[0]?.id } })
  const title = page.getByTestId('testIDProductDetailProductName').filter({ visible: true })
  const name = (await title.textContent()) ?? ''
  await getButton(page, 'Informovat').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Přihlásit se' }).click()
  await fillSignIn(page, 'jana')

  await expect(title).toHaveText(name)
  await getButton(page, 'Informovat').click()
  await getButton(page, 'Nastavit').click()
  await expect(page.getByText('Uloženo')).toBeVisible()
})

test('the page shows the photo that was last open in full size', async ({ page, shop }) => {
  const { id } = await findProduct(connectPhone(shop.apiUrl))
  await startAt(page, 'RootProductDetail', { item: { id } })
  await getButton(page, 'Zvětšit fotku 1').hover()
  await page.mouse.wheel(400, 0)
  await expect(page.getByText('2 / 5')).toBeVisible()

  await getButton(page, 'Zvětšit fotku 2').click()
  const swipe = async () => {
    await page.mouse.move(300, 400)
    await page.mouse.down()
    await page.mouse.move(50, 400, { steps: 10 })
    await page.mouse.up()
  }
  // The first picture stands there before it can be swiped, and a second swipe would lead past the next one.
  await expect(async () => {
    await swipe()
    await expect(page.getByText('3 / 5')).toBeAttached({ timeout: 3000 })
  }).toPass()
  await getButton(page, 'Zavřít').click()
  await expect(getButton(page, 'Zavřít')).toHaveCount(0)
  await expect(page.getByText('3 / 5')).toBeVisible()
  await expect(getButton(page, 'Zvětšit fotku 3')).toBeInViewport({ ratio: 1 })
})

test('a product leads to its variants, its articles and its category', async ({ page, shop }) => {
  const phone = connectPhone(shop.apiUrl)
  const details = await Promise.all(
    (await findGoods(phone))
      .slice(0, 20)
      .map(({ id }) => phone.send('GET 1.2/products/:productId', { params: { productId: id } })),
  )
  const product = details
    .map(({ data }) => data.product)
    .find(({ articles, variantGroup2 }) => articles && variantGroup2)
  const variant = product?.variantGroup2?.products.find(
    ({ current, combinationAvailable }) => !current && combinationAvailable,
  )
  await startAt(page, 'RootProductDetail', { item: { id: product?.id } })

  const service = page.getByTestId('testIDProductDetailServiceOption').filter({ visible: true }).nth(1)
  await service.click()
  await getButton(page, /^Barva/).click()
  await page.getByRole('radio', { name: variant?.variantTitle }).click()
  await expect(getTitle(page, variant?.title)).toBeVisible()
  await expect(service).toBeChecked()
  await getButton(page, 'Zpět').click()
  await expect(getTitle(page, product?.name)).toBeVisible()
  await expect(service).toBeChecked()

  await getButton(page, product?.articles?.[0]?.title ?? '').click()
  await expect(getTitle(page, product?.name)).toHaveCount(0)
  await page.goBack()
  await expect(getTitle(page, product?.name)).toBeVisible()

  await page.getByRole('link', { name: 'Notebooky', exact: true }).click()
  await expect(page.getByRole('link', { name: 'Notebooky Varnik' })).toBeVisible()
})

test('a link opens a product, whose page stands where it was left when the customer comes back', async ({
  page,
  shop,
}) => {
  const { id } = await findProduct(connectPhone(shop.apiUrl))
  await page.goto(`/RootProductDetail?id=${id}`)
  const comparison = page.getByText('Právě prohlížený produkt')
  await expect(comparison).toBeVisible()
  const below = getTitle(page, 'Technické parametry')
  await below.evaluate((title) => title.scrollIntoView())
  const place = await below.boundingBox()
  await getButton(page, /^Košík/).click()
  await expect(comparison).toBeHidden()
  await page.goBack()
  await expect(comparison).toBeVisible()
  await expect.poll(() => below.boundingBox()).toEqual(place)
})
