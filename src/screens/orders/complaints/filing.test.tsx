import '../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { writeMemory } from '@/api/writeMemory'
import { AddressProvider } from '@/data/AddressProvider'
import { toast } from '@/platform/dialogs/toast'
import { http } from '@/platform/network/http'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { ComplaintFormPage } from './ComplaintFormPage'
import { COMPLAINT_FILED, FinishedComplaint } from './FinishedComplaintPage'

const FILING = 'POST 1.0/rma'
const SECOND = 1000
const product = { id: 'SI.1', name: 'Notebook' }
const getPiece = (serialNumber: string) =>
  ({ product, deliveryRowId: 'DELR.1', serialNumbers: [serialNumber] }) as unknown as ComplainableProductRecord

const Nothing = () => null
const Finished = () => <FinishedComplaint onPress={() => {}} />
const Form = (props: ComponentProps<typeof ComplaintFormPage>) => (
  <AddressProvider>
    <ComplaintFormPage {...props} />
  </AddressProvider>
)

/** The shop already has a complaint about the same product. */
const openShop = () => {
  const complaints = [{ rmaId: 'old', product }]
  const shop = { isListed: true, filing: 'answered' as 'answered' | 'unanswered' | 'cut' }
  http.upload = ({ url, headers }) => http.send({ url, headers, method: 'POST' })
  const { count } = openFakeShop<string>({
    'GET 1.0/user/data': { body: { email: 'jana@ryx.test' } },
    'GET 1.0/rma': () => (shop.isListed ? { body: { items: [...complaints] } } : 'OFFLINE'),
    [FILING]: () => {
      const add = () => complaints.unshift({ rmaId: `new${complaints.length}`, product })
      if (shop.filing === 'answered') {
        setTimeout(add, 4 * SECOND)
        return { body: {}, delay: 5 * SECOND }
      }
      if (shop.filing === 'unanswered') add()
      shop.isListed = false
      return 'OFFLINE'
    },
  })
  return { shop, countSent: () => count(FILING), countFiled: () => complaints.length - 1 }
}

const openForm = (serialNumber: string) =>
  openPages(
    { Orders: Nothing, ComplaintForm: Form, FinishedComplaint: Finished },
    'ComplaintForm',
    getPiece(serialNumber),
  )
const describeFault = (fault = 'Nejde zapnout.') =>
  fireEvent.changeText(screen.getByLabelText('Popište závadu *'), fault)
const file = async () => {
  await fireEvent.press(screen.getByRole('button', { name: 'Reklamovat' }))
  await pass(10 * SECOND)
}
const getToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  writeMemory.forget()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('a complaint is neither called filed nor sent twice while nobody knows whether the shop has it', async () => {
  const { shop, countSent } = openShop()
  await openForm('1')
  await describeFault()
  shop.filing = 'unanswered'
  await file()
  await file()
  expect(getToasts()).toEqual(['Chyba připojení', 'Chyba připojení'])
  shop.isListed = true
  await file()
  expect(screen.getByText(COMPLAINT_FILED)).toBeOnTheScreen()
  expect(countSent()).toBe(1)
})

it('a complaint that never left the phone is not called filed', async () => {
  const { shop, countSent, countFiled } = openShop()
  await openForm('1')
  await describeFault()
  shop.isListed = false
  await file()
  expect({ toasts: getToasts(), sent: countSent() }).toEqual({ toasts: ['Chyba připojení'], sent: 0 })
  shop.isListed = true
  await file()
  expect(screen.getByText(COMPLAINT_FILED)).toBeOnTheScreen()
  expect(countFiled()).toBe(1)
})

it('a complaint with another text is not called filed because the first one was', async () => {
  const { shop, countFiled } = openShop()
  await openForm('1')
  await describeFault()
  shop.filing = 'unanswered'
  await file()
  Object.assign(shop, { isListed: true, filing: 'answered' })
  await describeFault('Praská displej.')
  await file()
  expect(screen.getByText(COMPLAINT_FILED)).toBeOnTheScreen()
  expect(countFiled()).toBe(2)
})

it.each([
  { when: 'after it', pause: 10 * SECOND },
  { when: 'beside it', pause: SECOND },
])('a complaint about one piece is not mistaken for that about another, filed $when', async ({ pause }) => {
  const { shop, countFiled } = openShop()
  await openForm('1')
  await describeFault()
  await fireEvent.press(screen.getByRole('button', { name: 'Reklamovat' }))
  await pass(pause)
  await act(async () => navigation.navigate('Orders'))
  await act(async () => navigation.navigate('ComplaintForm', getPiece('2')))
  await pass(SECOND)
  shop.filing = 'cut'
  await describeFault()
  await file()
  Object.assign(shop, { isListed: true, filing: 'answered' })
  await file()
  expect(countFiled()).toBe(2)
})

it('a complaint is still sent when its page is left, and the reopened form is busy until then', async () => {
  const { countSent } = openShop()
  await openForm('1')
  await describeFault()
  await fireEvent.press(screen.getByRole('button', { name: 'Reklamovat' }))
  await act(async () => navigation.goBack())
  await pass(SECOND)
  await act(async () => navigation.navigate('ComplaintForm', getPiece('1')))
  await pass(SECOND)
  expect(screen.getByDisplayValue('Nejde zapnout.')).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Reklamovat' })).toBeDisabled()
  await pass(5 * SECOND)
  expect(getToasts()).toEqual([COMPLAINT_FILED])
  expect(screen.queryByDisplayValue('Nejde zapnout.')).toBeNull()
  expect(countSent()).toBe(1)
})
