import { complaintCountHandler } from './complaintLists'

it.each([
  ['rma', 0, '0 reklamací'],
  ['rma', 1, '1 reklamace'],
  ['rma', 4, '4 reklamace'],
  ['rma', 5, '5 reklamací'],
  ['rma/cancelled', 1, '1 zrušená reklamace'],
  ['rma/sent-to-service', 3, '3 probíhající reklamace'],
  ['rma/new', 21, '21 nových reklamací'],
] as const)('the list "%s" of %i complaints reads "%s"', (path, total, text) => {
  expect(complaintCountHandler(path, total)).toBe(text)
})
