import '../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { CACHED_API, type InvoiceFilter } from '@/api/CACHED_API'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { getsFirstTap } from '../../../tests/onPhone'
import { openPages } from '../../../tests/openPages'
import { renderApp } from '../../../tests/render'
import { Typography } from '../texts/Typography'
import { RecordList } from './RecordList'
import { useRecordList } from './useRecordList'

const Nothing = () => null

const Invoices = () => {
  const [filter, setFilter] = useState<InvoiceFilter>('ALL')
  const list = useRecordList(CACHED_API.USER_INVOICES, { pageSize: 1 }, true, filter)
  return (
    <>
      <Typography onPress={() => setFilter('UNPAID')}>filter</Typography>
      <RecordList
        reading={list.reading}
        items={list.items}
        renderItem={({ item }) => <Typography>{item.code}</Typography>}
        empty={<Typography>nothing</Typography>}
        paging={{ pager: list.pager, onPageChange: list.showPage }}
      />
    </>
  )
}

const answer = (path: string, page: number, pagesTotal: number) => ({
  delay: 150,
  body: {
    items: page > pagesTotal ? [] : [{ code: `${path} ${page}` }],
    pager: { page, pageSize: 1, pagesTotal, itemsTotal: pagesTotal },
  },
})

const open = async (unpaid = {}) => {
  await setLoggedIn(true)
  const shop = openFakeShop<string>({
    ...Object.fromEntries(
      [1, 2, 3].flatMap((page) => [
        [`GET 1.0/invoice?page=${page}&pageSize=1&`, answer('invoice', page, 3)],
        [`GET 1.0/invoice/unpaid?page=${page}&pageSize=1&`, { ...answer('unpaid', page, 2), ...unpaid }],
      ]),
    ),
  })
  await openPages({ RootCatalogue: Nothing, UserInvoices: Invoices }, 'UserInvoices', {})
  return shop
}
const press = async (name: string) => {
  await fireEvent.press(screen.getByLabelText(name))
  await pass(100)
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('a row that was searched for takes the first tap', async () => {
  await open()
  expect(getsFirstTap(screen.getByText('invoice 1'))).toBe(true)
})

it('another filter begins with its first page, and no row of the former one passes for an answer', async () => {
  const { calls } = await open()
  await press('Stránka 3')
  // The former page is shown until the chosen one has loaded.
  expect(screen.getByText('invoice 1')).toBeOnTheScreen()
  expect(screen.queryByLabelText('Stránka 2')).toBeNull()
  await pass(200)
  expect(screen.getByText('invoice 3')).toBeOnTheScreen()

  await fireEvent.press(screen.getByText('filter'))
  for (let waited = 0; waited < 1000 && !screen.queryByText('unpaid 1'); waited += 100) {
    expect(screen.queryByText(/^invoice|nothing/)).toBeNull()
    await pass(100)
  }
  expect(screen.getByText('unpaid 1')).toBeOnTheScreen()
  const pages = calls.flatMap(({ name }) => /unpaid\?page=(\d)/.exec(name)?.[1] ?? [])
  expect(pages).toEqual(['1'])
})

it('no row of another filter stands in while a failed one is read again', async () => {
  await open({ status: 500 })
  await fireEvent.press(screen.getByText('filter'))
  await pass(200)
  await fireEvent.press(screen.getByText('Opakovat'))
  await pass(100)
  expect(screen.queryByText(/^invoice/)).toBeNull()
})

it('offers other pages only when all rows are drawn: a later row would push the buttons away from the finger', async () => {
  await renderApp(
    <RecordList
      items={['a', 'b', 'c']}
      initialNumToRender={1}
      renderItem={({ item }) => <Typography>{item}</Typography>}
      empty={null}
      paging={{ pager: { page: 1, pageSize: 3, pagesTotal: 2, itemsTotal: 6 }, onPageChange: () => {} }}
      testID="list"
    />,
  )
  const count = () => [screen.getAllByText(/^[abc]$/).length, screen.queryAllByLabelText('Stránka 2').length]
  expect(count()).toEqual([1, 0])

  const list = screen.getByTestId('list')
  await fireEvent(list, 'layout', { nativeEvent: { layout: { width: 400, height: 800 } } })
  await fireEvent(list, 'contentSizeChange', 400, 100)
  await pass(100)
  expect(count()).toEqual([3, 1])
})
