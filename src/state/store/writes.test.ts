import '../../../tests/fakeShop'
import { finish, openFakeShop, pass } from '../../../tests/fakeShop'
import { useStore } from './useStore'

const { getState } = useStore
const OPTION = { sellingOptionId: 's1', stockItemId: 'p1' }

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await pass()
  useStore.setState(useStore.getInitialState(), true)
})
afterEach(() => jest.useRealTimers())

it.each([
  {
    write: () => getState().cart.clearAllCart(),
    call: { name: 'POST 1.0/cart/clear' },
    error: 'Nepodařilo se vysypat nákupní košík',
  },
  {
    write: () => getState().sellingOptions.select(OPTION),
    call: { name: 'POST 1.0/cart/selling-option', body: OPTION },
    error: 'Danou službu se nepodařilo změnit',
  },
])('$call.name tells how it ended', async ({ write, call, error }) => {
  const { calls } = openFakeShop({ [call.name]: {} })
  expect(await finish(write())).toEqual({ ok: true })
  expect(calls).toEqual([call])

  openFakeShop({ [call.name]: { status: 500 } })
  expect(await finish(write())).toEqual({ ok: false, error })
  expect(getState().sellingOptions.isLoading).toBe(false)
})

it('keeps the services ticked on one product only', () => {
  const { toggleDetailOption } = getState().sellingOptions
  const getTicked = () => getState().sellingOptions.selectedDetailOptionIds

  toggleDetailOption('s1', 'p1')
  toggleDetailOption('s2', 'p1')
  toggleDetailOption('s1', 'p1')
  expect(getTicked()).toEqual(['s2'])
  toggleDetailOption('s3', 'p2')
  expect(getTicked()).toEqual(['s3'])
})
