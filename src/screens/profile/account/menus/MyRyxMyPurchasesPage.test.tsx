import '../../../../../tests/fakeShop'
import { act, screen } from '@testing-library/react-native'
import { rereadOrders } from '@/shop/order/orderData'
import { openFakeShop, pass, setLoggedIn } from '../../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../../tests/openPages'
import { MyRyxMyPurchasesPageContainer } from './MyRyxMyPurchasesPage'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('counts vouchers and insurances anew after an order, however soon the page is opened again', async () => {
  const countAs = (vouchers: number, insurances: number) =>
    openFakeShop<string>({
      'GET 1.0/voucher/assigned?page=1&pageSize=30&': { body: { items: [], pager: { itemsTotal: vouchers } } },
      'GET 1.0/insurance?page=1&pageSize=30&': { body: { items: [], pager: { itemsTotal: insurances } } },
    })
  await setLoggedIn(true)
  countAs(7, 18)
  await openPages({ UserRyx: () => null, MyPurchases: MyRyxMyPurchasesPageContainer }, 'MyPurchases', {})
  expect(screen.getByText('7')).toBeOnTheScreen()
  await act(async () => navigation.goBack())

  countAs(6, 19)
  await act(async () => rereadOrders())
  await act(async () => navigation.navigate('MyPurchases'))
  await pass(1000)
  expect(screen.getByText('6')).toBeOnTheScreen()
  expect(screen.getByText('19')).toBeOnTheScreen()
})
