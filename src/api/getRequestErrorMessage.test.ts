import { getRequestErrorMessage } from './getRequestErrorMessage'
import { RequestFailure, type RequestRecord } from './RequestFailure'

const request: RequestRecord = { url: 'https://shop.test/cart', method: 'GET', headers: {}, metadata: {} }
const refuse = (status: number, data: unknown) =>
  new RequestFailure(request, { status, data, headers: {}, config: request })

const DEFAULT = 'Nepodařilo se změnit avatar.'
const RATE_LIMIT = 'Příliš mnoho požadavků. Zkuste, prosím, akci opakovat po 60 sekundách.'

it.each([
  { when: 'the server limits requests', failure: refuse(429, ''), text: RATE_LIMIT },
  {
    when: 'a code says more than the limit',
    failure: refuse(429, { code: 1047 }),
    text: 'Vaše rezervace košíku právě vypršela.',
  },
  {
    when: 'the server wrote a text',
    failure: refuse(500, { code: 1005, message: 'Zkuste to zítra.' }),
    text: 'Zkuste to zítra.',
  },
  { when: 'the code is a text', failure: refuse(500, { code: '1005' }), text: DEFAULT },
  { when: 'the code is unknown', failure: refuse(500, { code: 1049, message: '' }), text: DEFAULT },
  { when: 'the body is a page', failure: refuse(502, '<h1>Bad Gateway</h1>'), text: DEFAULT },
  { when: 'there is no connection', failure: new RequestFailure(request), text: DEFAULT },
  {
    when: 'a body could not be read',
    failure: new Error('Při aktualizaci dat nastala chyba'),
    text: 'Při aktualizaci dat nastala chyba',
  },
  { when: 'nothing is known', failure: undefined, text: DEFAULT },
])('when $when', ({ failure, text }) => {
  expect(getRequestErrorMessage(failure, DEFAULT)).toBe(text)
})

it('gives an empty text without a default', () => {
  expect(getRequestErrorMessage(undefined)).toBe('')
})
