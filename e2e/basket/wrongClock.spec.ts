import { getButton } from '../find.ts'
import { startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

const MINUTE = 60_000

for (const { clock, lead } of [
  { clock: '20 minutes fast', lead: 20 * MINUTE },
  { clock: 'two days slow', lead: -48 * 60 * MINUTE },
]) {
  test(`a phone whose clock is ${clock} orders reserved goods, and tells of the order when its answer gets lost`, async ({
    page,
    shop,
  }) => {
    const phone = await signIn(page, shop, 'jana')
    const [offer] = (await phone.send('GET 1.0/timeLimitedOffers/banners')).data
    await phone.send('POST 1.0/cart', { body: [{ productId: offer?.limitedOfferItems[0]?.id ?? '', count: 1 }] })
    await page.clock.install({ time: Date.now() + lead })
    await startAt(page, 'RootBasketPayAndPlace')
    await expect(page.getByText(/^Rezervace končí za 1/)).toBeVisible()
    await getButton(page, 'Vyberte typ dopravy').click()
    await page.getByRole('radio', { name: /^PPL/ }).click()
    await getButton(page, 'Vyberte typ platby').click()
    await page.getByRole('radio', { name: /^Dobírkou/ }).click()
    await shop.tellAnswer({ path: 'order/send', isServed: true, status: 502 })
    await page.getByTestId('testIDFinishOrder').click()
    await expect(page.getByRole('alertdialog', { name: 'Vaši objednávku máme' })).toBeVisible()
  })
}
