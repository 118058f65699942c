import { encodeFileName } from './encodeFileName'

it.each([
  ['FV-2024_1~a.pdf', 'FV-2024_1~a.pdf'],
  ['../../databases/store.db', '..%2F..%2Fdatabases%2Fstore.db'],
  ["č. 1 (kopie!) 'a*'.pdf", '%C4%8D.%201%20%28kopie%21%29%20%27a%2A%27.pdf'],
])('the file "%s" is written as "%s"', (name, encoded) => {
  expect(encodeFileName(name)).toBe(encoded)
})
