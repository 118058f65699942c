import { Message } from '@/components/forms/forms'
import { signUpSchema } from './signUpSchema'

const GOOD = {
  email: 'jana+ryx@example.com',
  phone: '777 123 456',
  firstName: 'Jo',
  lastName: 'Malá',
  username: 'jana',
  password: '        ',
  countryId: '35',
  street: 'Dlouhá 1',
  city: 'Aš',
  zipCode: '352 01',
  isMarketingAgreed: false,
}

const getMessages = (changes: object) => {
  const issues = signUpSchema.safeParse({ ...GOOD, ...changes }).error?.issues ?? []
  return Object.fromEntries(issues.map(({ path, message }) => [path[0], message]).reverse())
}

it.each([
  { typed: {}, shown: {} },
  { typed: { firstName: 'Jana ' }, shown: { firstName: Message.noBeginningOrEndingSpace } },
  { typed: { lastName: '  ' }, shown: { lastName: Message.noBeginningOrEndingSpace } },
  { typed: { email: '', username: '' }, shown: { email: Message.required, username: Message.required } },
  { typed: { email: 'jana@example' }, shown: { email: Message.email } },
  { typed: { phone: '77712345' }, shown: { phone: Message.telephone } },
  { typed: { phone: '100000000' }, shown: { phone: Message.invalidTelephone } },
  { typed: { username: 'jan' }, shown: { username: Message.minFourChars } },
  { typed: { password: 'heslo12' }, shown: { password: Message.minEightChars } },
  { typed: { street: 'Dlouhá' }, shown: { street: Message.street } },
  { typed: { city: 'A' }, shown: { city: Message.minTwoChars } },
  { typed: { zipCode: '3520' }, shown: { zipCode: Message.zip } },
])('$typed shows $shown', ({ typed, shown }) => {
  expect(getMessages(typed)).toEqual(shown)
})
