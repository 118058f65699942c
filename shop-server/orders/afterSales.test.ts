import { connectPhone } from '../connectPhone.ts'
import { fillCart, openTestShop, orderCart, SAMPLE_LOGIN, signIn } from '../testShop.ts'

const shop = openTestShop()
const DAY = 86_400_000

it('what was ordered is invoiced, can be claimed, and the complaint stands in its list', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  const product = await fillCart(phone)
  await phone.send('POST 1.0/cart/discount', { body: { code: 'RYX200' } })
  const { order } = await orderCart(phone)
  const findPurchases = async () => {
    const { data } = await phone.send('POST 1.1/rma/products', { body: { query: '' } })
    return data.items.filter(({ orderId }) => orderId === order.orderId)
  }
  expect(await findPurchases()).toEqual([])
  await doors.setClockOffset(8 * DAY)
  const { data: invoices } = await phone.send('GET 1.0/invoice')
  const invoice = invoices.items.find(({ orderCode }) => orderCode === order.orderNumber)
  expect(invoice).toMatchObject({ amountWithVat: order.price, paidWithVat: order.price })
  const { data: document } = await phone.send('GET 1.0/invoice/:invoiceCode/pdf', {
    params: { invoiceCode: invoice?.code ?? '' },
  })
  expect(Buffer.from(document.pdf, 'base64').toString()).toMatch(/^%PDF-1\.4.+%%EOF\n$/s)

  const [purchase, ...others] = await findPurchases()
  // A voucher is no goods.
  expect(others).toEqual([])
  const picture = new File(['x'], 'a.png', { type: 'image/png' })
  const large = new File(['x'.repeat(3_000_001)], 'a.jpg', { type: 'image/jpeg' })
  const video = new File(['x'], 'a.mp4', { type: 'video/mp4' })
  const file = async (serialNumber: string, attachments = [picture]) => {
    const form = new FormData()
    const fields = { stockItemId: product.id, serialNumber, description: 'Nejde.', liquidationTypeId: '1' }
    Object.entries(fields).forEach(([name, value]) => {
      form.append(name, value)
    })
    form.append('deliveryRowId', purchase?.deliveryRowId ?? '')
    attachments.forEach((attachment, index) => {
      form.append(`image${index}`, attachment)
    })
    const { status, data } = await phone.send('POST 1.0/rma', { body: form })
    return status === 200 ? status : data.code
  }
  const [serialNumber = ''] = (purchase?.serialNumbers ?? []).map(String)
  expect(await file('1')).toBe(1030)
  expect(await file(serialNumber, [new File(['x'], 'a.heic', { type: 'image/heic' })])).toBe(1018)
  expect(await file(serialNumber, [picture, large])).toBe(1014)
  expect(await file(serialNumber, [picture, picture, picture, picture])).toBe(1016)
  expect(await file(serialNumber, [video, video])).toBe(1017)
  expect(await file(serialNumber)).toBe(200)
  const { data: filed } = await phone.send('GET 1.0/rma/new')
  expect(filed.items[0]).toMatchObject({ statecode: 'NEW', product: { id: product.id } })

  const { data: contracts } = await phone.send('GET 1.0/insurance')
  const [contract] = contracts.items
  const contractNumber = contract?.title.match(/\d+$/)?.[0]
  for (const searchText of [contractNumber ?? '', contract?.orderCode ?? '']) {
    const found = await phone.send('GET 1.0/insurance/:searchText', { params: { searchText } })
    expect(found.data.items).toContainEqual(contract)
    expect(found.data.items.length).toBeLessThan(contracts.items.length)
  }

  const other = connectPhone(doors.apiUrl)
  await other.send('POST 1.0/user/login', { body: { ...SAMPLE_LOGIN, login: 'novy' } })
  expect((await other.send('GET 1.0/rma')).data.items).toEqual([])
  const params = { invoiceCode: invoice?.code ?? '' }
  expect((await other.send('GET 1.0/invoice/:invoiceCode/pdf', { params })).status).toBe(404)
})
