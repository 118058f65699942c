import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import type { ConfigurationGroup } from '@/api/records/productDetail'
import type { RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { AppleConfiguratorInquiryPage } from './AppleConfiguratorInquiryPage'
import { NotAvailableWarningPage } from './NotAvailableWarningPage'

const Nothing = () => null
const PAGES: Partial<Record<keyof RootStackParamList, ComponentType<never>>> = {
  RootProductDetail: Nothing,
  PreBasketPage: Nothing,
  RootAppleConfiguratorInquiry: AppleConfiguratorInquiryPage,
  NotAvailableWarningPage,
}

const open = (name: keyof RootStackParamList, params: object) => openPages(PAGES, name, params)

const press = async (name: string) => {
  await fireEvent.press(screen.getByRole('button', { name }))
  await pass(1000)
}
const getRoutes = () => navigation.getRootState()?.routes.map(({ name }) => name)

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(toast.show).mockClear()
  // Refusals are logged.
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

const createGroup = (name: string, selected: string): ConfigurationGroup => ({
  name,
  icon: '',
  groupProducts: ['základní', selected].map((option, index) => ({
    stockItemId: option,
    name: option,
    priceDiff: 0,
    availabilityText: '',
    availabilityStyle: '',
    disabled: false,
    selected: option === selected,
    displayStyle: 'ON_REQUEST',
    entityAttributeId: index,
  })),
})

const INQUIRY = 'POST 1.0/products/assembly/request'
const CONFIGURATION = [createGroup('Paměť', '64 GB'), createGroup('Disk', '2 TB')]

it.each([
  { when: 'accepted', status: 200, routes: ['RootProductDetail', 'RootAppleConfiguratorInquiry'], toasts: [] },
  {
    when: 'refused',
    status: 500,
    routes: ['RootProductDetail'],
    toasts: [['Nepodařilo se odeslat poptávku.', 'LONG']],
  },
])('an inquiry for a configuration is $when', async ({ status, routes, toasts }) => {
  const shop = openFakeShop({ [INQUIRY]: { status } })
  await setLoggedIn(false)
  await open('RootAppleConfiguratorInquiry', { id: 'p1', productName: 'Notebook', configuration: CONFIGURATION })

  await fireEvent.changeText(screen.getByLabelText('Telefon'), '602')
  await pass()
  expect(screen.getByText('Hodnota je povinná')).toBeOnTheScreen()
  expect(screen.queryByText(/nesprávný formát/)).toBeNull()
  await press('Odeslat poptávku')
  expect(screen.getByText(/nesprávný formát/)).toBeOnTheScreen()
  expect(shop.count(INQUIRY)).toBe(0)

  await fireEvent.changeText(screen.getByLabelText('Telefon'), '602 123 456')
  await fireEvent.changeText(screen.getByLabelText('E-mail'), 'jana@example.cz')
  await press('Odeslat poptávku')
  const parameters = [
    { id: 1, value: '64 GB' },
    { id: 1, value: '2 TB' },
  ]
  expect(shop.calls).toEqual([
    { name: INQUIRY, body: { email: 'jana@example.cz', phone: '602 123 456', stockItemId: 'p1', parameters } },
  ])
  expect(getRoutes()).toEqual(routes)
  expect(!!screen.queryByText('Děkujeme za důvěru!')).toBe(status === 200)
  expect(jest.mocked(toast.show).mock.calls).toEqual(toasts)
})

it.each([
  { when: 'could be added', status: 200, page: 'PreBasketPage' },
  { when: 'could not be added', status: 500, page: 'NotAvailableWarningPage' },
])('a product bought although it is not in stock $when', async ({ status, page }) => {
  openFakeShop<string>({ 'GET 1.2/cart': { body: { items: [] } }, 'POST 1.0/cart': { status } })
  await open('NotAvailableWarningPage', { id: 'p1', name: 'Konvice', normalPrice: 990, actionPrice: 0 })
  expect(screen.getByText('990\u00a0Kč')).toBeOnTheScreen()

  await press('Přesto chci zakoupit')
  expect(getRoutes()).toEqual(['RootProductDetail', page])
})
