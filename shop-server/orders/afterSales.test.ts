import { connectPhone } from '../connectPhone.ts'
import { fillCart, openTestShop, orderCart, SAMPLE_LOGIN, signIn } from '../testShop.ts'

const shop = openTestShop()
const DAY = 86_400_000

it('what was ordered is invoiced, can be claimed, and the complaint stands in its list', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  const product = await fillCart(phone)
  const { order } = await orderCart(phone)
  const findPurchase = async () => {
    const { data } = await phone.send('POST 1.1/rma/products', { body: { query: '' } })
    return data.items.find(({ orderId }) => orderId === order.orderId)
  }
  expect(await findPurchase()).toBeUndefined()
  await doors.setClockOffset(8 * DAY)
  const { data: invoices } = await phone.send('GET 1.0/invoice')
  const invoice = invoices.items.find(({ orderCode }) => orderCode === order.orderNumber)
  expect(invoice).toMatchObject({ amountWithVat: order.price, paidWithVat: order.price })
  const { data: document } = await phone.send('GET 1.0/invoice/:invoiceCode/pdf', {
    params: { invoiceCode: invoice?.code ?? '' },
  })
  expect(Buffer.from(document.pdf, 'base64').toString()).toMatch(/^%PDF-1\.4.+%%EOF\n$/s)

  const purchase = await findPurchase()
  const file = async (serialNumber: string, attachment = new File(['x'], 'a.png', { type: 'image/png' })) => {
    const form = new FormData()
    const fields = { stockItemId: product.id, serialNumber, description: 'Nejde.', liquidationTypeId: '1' }
    Object.entries(fields).forEach(([name, value]) => {
      form.append(name, value)
    })
    form.append('deliveryRowId', purchase?.deliveryRowId ?? '')
    form.append('image1', attachment)
    return (await phone.send('POST 1.0/rma', { body: form })).status
  }
  const [serialNumber = ''] = (purchase?.serialNumbers ?? []).map(String)
  expect(await file('1')).toBe(404)
  expect(await file(serialNumber, new File(['x'], 'a.txt', { type: 'text/plain' }))).toBe(415)
  expect(await file(serialNumber)).toBe(200)
  const { data: filed } = await phone.send('GET 1.0/rma/new')
  expect(filed.items[0]).toMatchObject({ statecode: 'NEW', product: { id: product.id } })

  const other = connectPhone(doors.apiUrl)
  await other.send('POST 1.0/user/login', { body: { ...SAMPLE_LOGIN, login: 'novy' } })
  expect((await other.send('GET 1.0/rma')).data.items).toEqual([])
  const params = { invoiceCode: invoice?.code ?? '' }
  expect((await other.send('GET 1.0/invoice/:invoiceCode/pdf', { params })).status).toBe(404)
})
