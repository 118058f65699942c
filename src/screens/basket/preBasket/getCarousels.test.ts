import type { RecommendedGroup } from '@/api/records/productDetail'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { getCarousels } from './getCarousels'

const items = createSampleShop({ now: 0, pictureHost: '' }).products.map(({ item }) => item)
const pager = { page: 1, pageSize: 30, pagesTotal: 1, itemsTotal: 4 }
const createAnswer = (count: number) => ({ items: items.slice(0, count), pager })
const GROUPS: RecommendedGroup[] = [
  { groupId: '1', name: 'Brašny', type: 'DOCUMENT_GROUP' },
  { groupId: '2', name: 'Myši', type: 'DOCUMENT_GROUP' },
]
const RELATED: RecommendedGroup = { groupId: null, name: 'Související', type: 'RELATED' }

it.each([
  { when: 'nothing has arrived', answers: undefined, names: [] },
  { when: 'the product has none', groups: null, answers: undefined, names: [] },
  { when: 'one has a single product', answers: [createAnswer(1), createAnswer(4)], names: ['Myši'] },
  { when: 'one has failed', answers: [undefined, createAnswer(2)], names: ['Myši'] },
  {
    when: 'one is no document group',
    groups: [RELATED, ...GROUPS],
    answers: [items, createAnswer(2)],
    names: ['Brašny'],
  },
])('shows $names of the recommended groups when $when', ({ groups = GROUPS, answers, names }) => {
  expect(getCarousels(groups, answers).map(({ name }) => name)).toEqual(names)
})
