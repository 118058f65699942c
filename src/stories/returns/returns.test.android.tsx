import '../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ProductListItem } from '@/api/records/product'
import { renderApp } from '../../../tests/render'
import { ReturnProductForm } from './ReturnProductForm'
import { ReturnProductsListPage } from './ReturnProductsListPage'
import type { ReturnProductRecord } from './returnRecords'

const product = { id: 'SI.1', name: 'Televize' } as ProductListItem
const nothing = () => {}

it('hands over the form only with a bank account', async () => {
  const submitted: unknown[] = []
  await renderApp(
    <ReturnProductForm
      data={{ product, latestReturnDate: 1, orderId: 'ORD.1', orderNumber: 1 }}
      onSubmit={(values) => submitted.push(values)}
      onProductPress={nothing}
    />,
  )
  const submit = async () => fireEvent.press(screen.getByRole('button', { name: 'Vrátit zboží' }))
  await submit()
  expect(await screen.findByText('Hodnota je povinná')).toBeOnTheScreen()
  expect(submitted).toEqual([])

  await fireEvent.changeText(screen.getByLabelText('Číslo bankovního účtu *'), '123/0800')
  await submit()
  expect(submitted).toEqual([
    {
      REASON: 'NOT_FIT',
      REASON_DESCRIPTION: '',
      PREFERED_SOLUTION: 'RUTURN_MONEY',
      BANK_ACCOUNT_NUMBER: '123/0800',
    },
  ])
})

it('shows the returns of the confirmed state', async () => {
  const createReturn = (rmaReturnId: string, stateCode: string) =>
    ({ rmaReturnId, rmaReturnFormId: `VR${rmaReturnId}`, stateCode, product }) as ReturnProductRecord
  const items = [createReturn('1', 'NEW'), createReturn('2', 'CANCELLED'), createReturn('3', 'TO_COME')]
  const pager = { page: 1, pageSize: 20, pagesTotal: 1, itemsTotal: 3 }
  await renderApp(<ReturnProductsListPage data={{ items, pager }} onPress={nothing} onPageChange={nothing} />)
  const mark = async (title: string) => {
    await fireEvent.press(screen.getByLabelText(/^Zobrazit: /))
    await fireEvent.press(screen.getByRole('radio', { name: title }))
  }

  await mark('Vyřízené')
  await fireEvent.press(screen.getByTestId('testIDModalClose'))
  expect(screen.getByText('3 vrácení')).toBeOnTheScreen()
  await mark('Nové')
  await fireEvent.press(screen.getByText('Potvrdit'))
  expect(screen.getByText('1 vrácení')).toBeOnTheScreen()
  expect(screen.getByText('VR1')).toBeOnTheScreen()
  expect(screen.queryByText('VR2')).toBeNull()
})
