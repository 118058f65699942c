import { decodeEntities, hasNormalizedString, hasString, replaceHTMLTags } from './texts'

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

it.each([
  ['Lampa &amp; stojan &lt;5&nbsp;kg&gt;', 'Lampa & stojan <5\u00a0kg>'],
  ['P&#345;&iacute;li&scaron; &#x17E;lu&tcaron;', 'Příliš žluť'],
  ['&amp;lt; &neznama; &#99999999; AT&T; a & b', '&lt; &neznama; &#99999999; AT&T; a & b'],
])('reads the entities of %p', (text, signs) => {
  expect(decodeEntities(text)).toBe(signs)
})
