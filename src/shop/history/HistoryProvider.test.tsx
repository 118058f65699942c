import '../../../tests/phone'
import { act, renderHook } from '@testing-library/react-native'
import { storage } from '@/platform/storage/storage'
import { HistoryProvider, useHistoryAction, useHistoryState } from './HistoryProvider'

const useHistory = () => ({ ...useHistoryState(), ...useHistoryAction() })

const openHistory = async (stored: Record<string, string> = {}) => {
  await storage.removeItem('BROWSER_PRODUCT')
  await storage.removeItem('SEARCHED_PHRASES')
  for (const [key, text] of Object.entries(stored)) {
    await storage.setItem(key, text)
  }
  const { result } = await renderHook(useHistory, { wrapper: HistoryProvider })
  const search = (...phrases: string[]) =>
    act(async () => {
      for (const id of phrases) result.current.addToSearchedPhrases({ id })
    })
  return { result, search, getPhrases: () => result.current.lastSearchedPhrases.map(({ id }) => id).join(' ') }
}

const toPhrases = (text: string) => JSON.stringify(text.split(' ').map((id) => ({ id })))

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
})

it.each([
  { when: 'new', stored: 'b c', added: ['a'], kept: 'a b c' },
  { when: 'known', stored: 'a b c', added: ['c'], kept: 'c a b' },
  { when: 'known in other letters', stored: 'a b', added: ['B'], kept: 'B a b' },
  { when: 'the eleventh', stored: '1 2 3 4 5 6 7 8 9 10', added: ['a', 'b'], kept: 'b a 1 2 3 4 5 6 7 8' },
  { when: 'known to a full list', stored: '1 2 3 4 5 6 7 8 9 10', added: ['9'], kept: '9 1 2 3 4 5 6 7 8 10' },
])('puts a phrase that is $when first and keeps the list for the next start', async ({ stored, added, kept }) => {
  const { search, getPhrases } = await openHistory({ SEARCHED_PHRASES: toPhrases(stored) })
  await search(...added)
  expect(getPhrases()).toBe(kept)
  expect(await storage.getItem('SEARCHED_PHRASES')).toBe(toPhrases(kept))
})

it('keeps what is added before the stored list has arrived, and the stored list too', async () => {
  let answer = (_text: string) => {}
  jest.mocked(storage.getItem).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  const { search, getPhrases } = await openHistory()
  await search('early', 'later')
  await act(async () => answer(toPhrases('old')))
  expect(getPhrases()).toBe('later early old')
  expect(await storage.getItem('SEARCHED_PHRASES')).toBe(toPhrases('later early old'))
})

it('shows a product seen again as it was seen last', async () => {
  const { result } = await openHistory({
    BROWSER_PRODUCT: '[{"id":"2","name":"Lampa"},{"id":"1","name":"Konvice","thumbUrl":"old.png"}]',
  })
  await act(async () => result.current.addToBrowsedProducts({ id: '1', name: 'Konvice II' }))
  expect(await storage.getItem('BROWSER_PRODUCT')).toBe('[{"id":"1","name":"Konvice II"},{"id":"2","name":"Lampa"}]')
  expect(result.current.lastBrowsedProducts).toMatchObject([{ name: 'Konvice II' }, { name: 'Lampa' }])
})

it.each(['', '{"id":"a"}', '[{"id":"a","name":"A"},{"id":"b"}]', '[null]', '[{"id":'])(
  'starts anew from the unusable stored text %j',
  async (text) => {
    const { result } = await openHistory({ BROWSER_PRODUCT: text })
    expect(result.current.lastBrowsedProducts).toEqual([])
    await act(async () => result.current.addToBrowsedProducts({ id: '1', name: 'Konvice' }))
    expect(await storage.getItem('BROWSER_PRODUCT')).toBe('[{"id":"1","name":"Konvice"}]')
  },
)
