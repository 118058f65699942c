import { fillCart, orderCart } from '../../shop-server/testShop.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

test('a customer sees what is new, and leaving the page marks it read', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await orderCart(phone)

  await page.goto('/')
  const bell = page.getByRole('button', { name: 'Oznámení' })
  await expect(bell).toHaveText('3')
  await bell.click()
  await expect(page.getByRole('button', { name: /^Objednávku \d+ jsme přijali\. před minutou/ })).toBeVisible()
  await expect(page.getByTestId('testIDUnreadNotification')).toHaveCount(3)

  await shop.forgetRequests()
  await page.getByRole('button', { name: 'Zpět' }).click()
  await expect(bell).toHaveText('')
  const paths = (await shop.getRequests()).map(({ method, path }) => `${method} ${path}`)
  expect(paths.filter((path) => path.includes('notifications'))).toEqual([
    'POST notifications/web/read',
    'GET notifications/web',
  ])
})
