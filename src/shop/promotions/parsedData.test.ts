import { parseData } from './parsedData'

it.each([
  [
    'valid JSON, untouched',
    `{"text":"Od 8:30 'denně'","url":"https://a.test"}`,
    { text: "Od 8:30 'denně'", url: 'https://a.test' },
  ],
  [
    'bare keys and single quotes',
    `{title:'Sleva', 'url':'https://a.test/x', days:3}`,
    { title: 'Sleva', url: 'https://a.test/x', days: 3 },
  ],
  ['what cannot be mended', '{title:', null],
  ['a record', { title: 'Sleva' }, { title: 'Sleva' }],
  ['nothing', undefined, null],
])('reads %s', (_case, value, data) => {
  expect(parseData(value)).toEqual(data)
})
