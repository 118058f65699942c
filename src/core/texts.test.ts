import { hasNormalizedString, hasString, replaceHTMLTags } from './texts'

it.each([
  { search: () => hasString('Kurýr', 'kurýr'), isFound: true },
  { search: () => hasString('Kurýr', 'kurýr', true), isFound: false },
  { search: () => hasString('Kurýr', 'kuryr'), isFound: false },
  { search: () => hasNormalizedString('Zásil kovna', 'silkov'), isFound: true },
  { search: () => hasNormalizedString('Zásilkovna', 'zásil'), isFound: false },
  { search: () => hasNormalizedString('Zásilkovna', 'zásil', false), isFound: true },
])('$search gives $isFound', ({ search, isFound }) => {
  expect(search()).toBe(isFound)
})

it('replaces tags, an unfinished one too', () => {
  expect(replaceHTMLTags('<p>Ahoj<br/>světe</p><a hre', '|')).toBe('|Ahoj|světe||')
})
