import '../../../tests/fakeShop'
import { act } from '@testing-library/react-native'
import { writeMemory } from '@/api/writeMemory'
import { noop } from '@/core/presence'
import { pass } from '../../../tests/fakeShop'
import { navigation, openPages } from '../../../tests/openPages'
import { useDropDraftOnBack } from '../forms/drafts'
import { useLeaving } from './useLeaving'

const SUBJECT = 'review 1'
const TYPED = 'Typed since it was sent'

let leave = noop
const Form = () => {
  leave = useLeaving()
  useDropDraftOnBack(SUBJECT)
  return null
}
const Nothing = () => null

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { place: 'in front', go: noop, pages: ['Orders'], draft: undefined },
  { place: 'behind another page', go: () => navigation.navigate('Home'), pages: ['Orders', 'Home'], draft: TYPED },
  { place: 'that was left before', go: () => navigation.goBack(), pages: ['Orders'], draft: undefined },
])('a page $place is gone once its work is done, and all others stay', async ({ go, pages, draft }) => {
  await openPages({ Orders: Nothing, ReviewUpdate: Form, Home: Nothing }, 'ReviewUpdate', { reviewId: '1' })
  writeMemory.keepDraft(SUBJECT, TYPED)
  await act(async () => go())
  await act(async () => leave())
  await pass()
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(pages)
  expect(writeMemory.getDraft(SUBJECT)).toBe(draft)
})
