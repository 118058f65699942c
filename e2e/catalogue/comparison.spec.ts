import { findGoods } from '../../shop-server/testShop.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

test('three products are compared from tiles, by their differences, and leave the comparison again', async ({
  page,
  shop,
}) => {
  await signIn(page, shop, 'jana')
  await page.goto('/SpecCategoryList?id=notebooky&name=Notebooky')
  const tileButtons = page.getByTestId('testIDCompareButton').filter({ visible: true })
  for (const index of [0, 1, 2]) {
    await tileButtons.nth(index).click()
    await expect(tileButtons.nth(index)).toHaveAttribute('aria-pressed', 'true')
  }
  await openRoute(page, 'RootProductCompare')
  const products = page.getByTestId('testIDComparedProduct')
  await expect(products).toHaveCount(3)

  // The labels hold still while the columns move below them, and both can still be pressed.
  const section = page.getByRole('button', { name: 'Hlavní parametry' })
  const place = await section.boundingBox()
  await products.first().hover()
  await page.mouse.wheel(400, 0)
  await expect(products.first()).not.toBeInViewport()
  await expect(products.last()).toBeInViewport({ ratio: 1 })
  expect(await section.boundingBox()).toEqual(place)
  await section.click()
  const titles = page.getByText(/^(Operační paměť|Procesor|Úložiště|Úhlopříčka|Rozlišení)$/)
  const allTitles = await titles.count()
  await page.getByRole('checkbox', { name: 'Zobrazit pouze rozdíly' }).click()
  await expect.poll(() => titles.count()).toBeLessThan(allTitles)

  await page.getByTestId('testIDRemoveCompared').last().click()
  await expect(products).toHaveCount(2)
  await page.getByRole('button', { name: 'Přidat do košíku' }).last().click()
  await expect(page.getByRole('button', { name: 'V košíku' })).toBeVisible()

  await page.getByRole('button', { name: 'Vymazat vše z porovnání' }).click()
  await page.getByRole('button', { name: 'Potvrdit' }).click()
  await page.getByRole('button', { name: 'Zavřít' }).click()
  await page.getByRole('button', { name: 'Začněte nakupovat' }).click()
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
  await expect(page.getByText('Nemáte žádné produkty k porovnání')).toHaveCount(0)
})

test('favourites fill more than one page, until one of them is removed', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'novy')
  const goods = (await findGoods(phone)).slice(0, 31)
  await phone.send('POST 1.0/user/favoriteProducts', { body: goods.map(({ id }) => ({ productId: id, quantity: 1 })) })
  await startAt(page, 'RootFavorites')
  const last = page.getByText(goods.at(-1)?.name ?? '', { exact: true })
  const showMore = page.getByRole('button', { name: 'Zobrazit dalších 30' })

  await showMore.click()
  await expect(last).toBeVisible()
  await expect(showMore).toHaveCount(0)
  await page.getByRole('button', { name: 'Stránka 1', exact: true }).click()
  await expect(showMore).toHaveCount(1)
  await page.getByRole('button', { name: 'Stránka 2', exact: true }).click()
  await last.click()
  await page.getByTestId('testIDAddToFavoriteButton').click()
  await expect(page.getByTestId('testIDAddToFavoriteButton')).toHaveAttribute('aria-pressed', 'false')

  await page.goBack()
  await expect(page.getByText(goods[0]?.name ?? '', { exact: true })).toBeVisible()
  await expect(last).toHaveCount(0)
  await expect(page.getByRole('navigation', { name: 'Stránkování' })).toHaveCount(0)
})
