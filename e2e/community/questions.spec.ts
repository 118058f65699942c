import { findGoods } from '../../shop-server/testShop.ts'
import { getButton, getField, getTitle } from '../find.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

test('a customer with a question finds the product, what others wrote of it, and asks', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const [product, visited] = (await findGoods(phone)).filter(({ reviewsCount = 0 }) => reviewsCount > 5)
  const subject = { subjectId: product?.id ?? '' }
  const thread = { title: 'Zvláštní zvuk', content: 'Pípá.', answerRequested: false, stockItemId: subject.subjectId }
  await phone.send('POST 1.0/discussion/thread/:subjectId', { params: subject, body: thread })
  await phone.send('GET 1.2/products/:productId', { params: { productId: visited?.id ?? '' } })

  await page.goto('/')
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  await getButton(page, 'Technický dotaz').click()
  await expect(getButton(page, `Vybrat: ${visited?.name}`)).toBeVisible()
  await getButton(page, 'Zadejte název nebo kód zboží').click()
  await getField(page, 'Zadejte název nebo kód zboží').fill(product?.productCode ?? '')
  await getButton(page, new RegExp(`${product?.productCode}$`)).click()

  await page.getByRole('button', { name: /^ ?\d+ koment/ }).click()
  await expect(page.getByText(/^Diskuze k produktu/)).toBeInViewport()
  await getButton(page, 'Zadejte klíčové slovo k Vašemu dotazu').click()
  await getField(page, 'Zadejte klíčové slovo k Vašemu dotazu').fill('zvlastni')
  await expect(page.getByText('(1×) zvlastni v diskuzi k produktu:')).toBeVisible()
  await getButton(page, 'Zvláštní zvuk').click()
  await expect(page.getByText('Detail diskuze')).toBeVisible()
  await page.goBack()
  await expect(getField(page, 'Zadejte klíčové slovo k Vašemu dotazu')).toHaveValue('zvlastni')
  await page.goBack()

  await getButton(page, 'Zeptat se v diskuzi').first().click()
  await getField(page, 'Název').fill('Kabel')
  await getField(page, 'Text').fill('Je v balení?')
  await getButton(page, 'Vložit').click()
  await expect(getField(page, 'Text')).toHaveCount(0)
  await expect(page.getByText('Je v balení?').filter({ visible: true })).toBeVisible()
  await getButton(page, 'Technické parametry').click()
  await expect(getTitle(page, 'Technické parametry')).toBeVisible()
})
