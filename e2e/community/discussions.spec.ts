import { findGoods, type Phone } from '../../shop-server/testShop.ts'
import { getButton, getField, getTitle } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { comeAsGuest, fillSignIn, signIn } from '../signIn.ts'

/** A product of the sample shop with so many threads. */
const findDiscussed = async (phone: Phone, isMeant: (threads: number) => boolean) => {
  for (const { id, name } of await findGoods(phone)) {
    const { data: list } = await phone.send('GET 1.0/discussion/:subjectId', { params: { subjectId: id } })
    if (isMeant(list.pager.itemsTotal)) return { id, name }
  }
  throw new Error('No product is discussed like that')
}

test('a guest opens the first thread of a product, and the way back passes no sign-in', async ({ page, shop }) => {
  const phone = await comeAsGuest(page, shop)
  const product = await findDiscussed(phone, (threads) => threads === 0)
  await startAt(page, 'RootProductDetail', { item: product })
  await getButton(page, /Zeptat se$/).click()
  await getButton(page, 'Buďte první!').click()
  await fillSignIn(page, 'novy')

  await getField(page, 'Název').fill('Kabel')
  await getField(page, 'Váš komentář').fill('Je v balení?')
  await shop.tellAnswer({ method: 'POST', path: 'discussion/*', status: 500, body: { code: 1 } })
  await getButton(page, 'Vložit').click()
  await expect(page.getByText('Nepodařilo se vytvořit diskuzi.')).toBeVisible()
  // The shop takes the thread, but its answer gets lost: sent again, the thread would be there twice.
  await shop.tellAnswer({ method: 'POST', path: 'discussion/*', isServed: true, status: 502 })
  await getButton(page, 'Vložit').click()

  await expect(getButton(page, 'Žádné komentáře')).toHaveCount(1)
  await expect(page.getByText('Je v balení?')).toBeVisible()
  await page.goBack()
  await expect(getButton(page, /^1.*komentář/)).toBeVisible()
})

test('a customer answers, changes and deletes, and finds everything as the shop holds it', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'novy')
  const { id, name } = await findDiscussed(phone, (threads) => threads > 30)
  await startAt(page, 'RootDiscussions', { id, name, price: 100, discussionRestriction: 'ALLOW' })
  await getButton(page, 'Stránka 2').click()
  await expect(getButton(page, 'Stránka 2, právě zobrazená')).toBeVisible()
  await getButton(page, /^Zobrazit 1 odpověď/)
    .first()
    .click()
  await expect(getTitle(page, '1 reakce')).toBeVisible()

  const write = async (text: string, button: string) => {
    await getField(page, 'Váš komentář').fill(text)
    await getButton(page, button).click()
    await expect(getButton(page, button)).toHaveCount(0)
  }
  await getButton(page, 'Odpovědět').nth(1).click()
  await shop.tellAnswer({ method: 'POST', path: 'discussion/post', isServed: true, status: 502 })
  await write('Děkuji <b>moc</b>', 'Odeslat')
  await expect(getTitle(page, '2 reakce')).toBeVisible()
  await expect(page.getByText('Děkuji <b>moc</b>')).toHaveCount(1)

  // The change is shown although the thread cannot be read again, and the next one starts from it.
  await getButton(page, 'Upravit').click()
  await shop.tellAnswer({ method: 'GET', path: 'discussion/thread/*', status: 500 })
  await write('Nakonec ne', 'Uložit změnu')
  await expect(page.getByText('Nakonec ne')).toBeVisible()
  await getButton(page, 'Upravit').click()
  await expect(getField(page, 'Váš komentář')).toHaveValue('Nakonec ne')
  await page.goBack()

  await getButton(page, 'Odpovědět').last().click()
  await write('Ještě něco', 'Odeslat')
  await getButton(page, 'Smazat').first().click()
  await page.getByRole('dialog').getByRole('button', { name: 'Smazat' }).click()
  await expect(page.getByText('Reakce na smazaný příspěvek')).toBeVisible()
  await expect(page.getByText('Nakonec ne')).toHaveCount(0)
  await expect(getTitle(page, '2 reakce')).toBeVisible()

  await getButton(page, 'Nahlásit').first().click()
  // Both pages have a button "Nahlásit", so the next one must be open first.
  await expect(getButton(page, 'Odpovědět')).toHaveCount(0)
  await getButton(page, 'Nahlásit').click()
  await expect(page.getByText('Hodnota je povinná')).toHaveCount(3)
  await page.getByRole('radio', { name: 'Jiný' }).click()
  await getField(page, 'Popište důvod').fill('Reklama')
  await getField(page, 'Váš e-mail').fill(' adam@ryxshop.test ')
  await getButton(page, 'Nahlásit').click()
  await expect(getTitle(page, '2 reakce')).toBeVisible()
})

test('a guest who writes under an article signs in and finds the text again', async ({ page, shop }) => {
  const phone = await comeAsGuest(page, shop)
  const { data } = await phone.send('GET 1.0/articles/plim')
  await page.goto('/')
  const [article] = data.items
  await openRoute(page, 'ArticleDetailWithId', { id: article?.id })
  await getButton(page, 'Máš něco na srdci? Napiš to!').click()
  await getField(page, 'Název').fill('Pochvala')
  await getField(page, 'Text').fill('Pěkný článek.')
  await getButton(page, /přihlášení/).click()
  await fillSignIn(page, 'novy')
  await expect(getField(page, 'Text')).toHaveValue('Pěkný článek.')
  await getButton(page, 'Vložit').click()
  await expect(page.getByText('Pěkný článek.')).toBeVisible()
  await expect(getField(page, 'Text')).toHaveCount(0)

  await getButton(page, 'Žádné komentáře').first().click()
  await expect(getTitle(page, 'Pochvala')).toBeVisible()
  await page.getByRole('link', { name: article?.title }).filter({ visible: true }).click()
  await expect(getTitle(page, article?.title ?? '')).toBeVisible()
})

test('the account leads to every thread that the customer took part in', async ({ page, shop }) => {
  await signIn(page, shop, 'jana')
  await startAt(page, 'MyContent')
  await getButton(page, /^Komentáře 4\d$/).click()
  const threads = getButton(page, 'Přejít do diskuze')
  await page.getByTestId('testIDDiscussionContributions').evaluate((list) => list.scrollTo(0, 1e6))
  await getButton(page, 'Zobrazit dalších 30').click()
  await expect(getButton(page, 'Zobrazit dalších 30')).toHaveCount(0)
  await getButton(page, 'Stránka 2, právě zobrazená').waitFor()
  await threads.first().click()
  await expect(getTitle(page, 'Detail diskuze')).toBeVisible()

  // The way back from another thread leads through all that was looked at since the first one.
  await page.getByRole('link').filter({ visible: true }).first().click()
  await getButton(page, /komentář/).click()
  await getButton(page, /^(Zobrazit \d+ odpověď|Žádné komentáře)/)
    .first()
    .click()
  for (const title of ['Detail diskuze', 'Diskuze']) {
    await expect(getTitle(page, title)).toBeVisible()
    await page.goBack()
  }
  await expect(getButton(page, /komentář/)).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, 'Detail diskuze')).toBeVisible()
  await page.goBack()
  await page.getByRole('link').filter({ visible: true }).first().click()
  await expect(threads).toHaveCount(0)
})
