import '../../../tests/fakeShop'
import { screen } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { openFakeShop, pass } from '../../../tests/fakeShop'
import { renderApp } from '../../../tests/render'
import { Typography } from '../texts/Typography'
import { usePagedList } from './usePagedList'

const Invoices = () => {
  const { items, failure } = usePagedList(CACHED_API.USER_INVOICES, { pageSize: 1 }, true, 'ALL')
  return <Typography>{failure ? 'failed' : items.map(({ code }) => code).join()}</Typography>
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('a list that is opened after a failed one asks the shop again', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  let answer: object = { status: 429 }
  openFakeShop<string>({ 'GET 1.0/invoice?page=1&pageSize=1&': () => answer })
  const draw = (visit: number) => (
    <GlobalSwrConfig>
      <Invoices key={visit} />
    </GlobalSwrConfig>
  )
  const { rerender } = await renderApp(draw(1))
  await pass(6000)
  expect(screen.getByText('failed')).toBeOnTheScreen()

  answer = { body: { items: [{ code: 'F1' }], pager: { page: 1, pageSize: 1, pagesTotal: 1, itemsTotal: 1 } } }
  await rerender(draw(2))
  await pass(5000)
  expect(screen.getByText('F1')).toBeOnTheScreen()
})
