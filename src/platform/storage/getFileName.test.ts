import { getFileName } from './getFileName'

it.each([
  ['faktura 1.pdf', 'faktura 1.pdf'],
  ['../../databases/store.db', 'store.db'],
  ['a\\b.pdf', 'b.pdf'],
  ['faktura/..', 'faktura'],
  ['..', 'soubor'],
])('the file "%s" is written as "%s"', (path, name) => {
  expect(getFileName(path)).toBe(name)
})
