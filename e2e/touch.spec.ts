import type { Locator, Page } from '@playwright/test'
import { findGoods } from '../shop-server/testShop.ts'
import { startAt } from './phone.ts'
import { expect, test } from './shopTest.ts'
import { comeAsGuest } from './signIn.ts'

const getMiddle = async (place: Locator) => {
  const { x = 0, y = 0, width = 0, height = 0 } = (await place.boundingBox()) ?? {}
  return [x + width / 2, y + height / 2] as const
}
const tap = async (page: Page, place: Locator) => page.touchscreen.tap(...(await getMiddle(place)))

test('the tap that closes a dialog does not press what lies under it', async ({ page, shop }) => {
  const phone = await comeAsGuest(page, shop)
  const goods = (await findGoods(phone)).slice(0, 2)
  await phone.send('POST 1.0/cart', { body: goods.map(({ id }) => ({ productId: id, count: 1 })) })
  await startAt(page, 'RootBasket')
  const crosses = page.getByTestId('testIDRemoveItemFromBasket')
  await expect(crosses).toHaveCount(2)
  const dialog = page.getByRole('dialog')

  await tap(page, page.getByRole('button', { name: 'Vysypat košík' }))
  await expect(dialog).toBeVisible()
  await tap(page, crosses.first())
  await expect(dialog).toBeHidden()
  // Leaves time for a wrong press to show.
  await page.waitForTimeout(500)
  await expect(crosses).toHaveCount(2)

  await tap(page, crosses.first())
  await expect(crosses).toHaveCount(1)
})
