import '../../tests/openNavigation'
import { getDocumentTitle } from './getDocumentTitle'

it.each([
  { route: { name: 'RootBasket' }, title: 'Košík | Ryxshop' },
  { route: { name: 'RootProductDetail', params: { item: { id: '1', name: 'Lampa' } } }, title: 'Lampa | Ryxshop' },
  { route: { name: 'RootProductDetail', params: { item: { id: '1' } } }, title: 'Ryxshop' },
  { route: { name: 'SpecCategoryList', params: { id: '1', name: 'Myši' } }, title: 'Myši | Ryxshop' },
  { route: { name: 'Search' }, title: 'Vyhledávání | Ryxshop' },
  { route: { name: 'Home' }, title: 'Ryxshop' },
  { route: undefined, title: 'Ryxshop' },
])('names the page: $title', ({ route, title }) => {
  expect(getDocumentTitle(route)).toBe(title)
})
