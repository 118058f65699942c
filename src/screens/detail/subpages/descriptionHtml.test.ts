import { getInfoboxHtml, prepareDescription } from './descriptionHtml'

it.each([
  ['<p></p><p style="text-align: center;"></p><p>Text</p>', '<p>Text</p>'],
  ['padding-bottom: 56.25%; height: 0', 'padding-bottom: 7% height: 0'],
  ['padding-bottom: 5%;', 'padding-bottom: 5%;'],
  ['<iframe src="//www.video.cz/1">', '<iframe src="https://www.video.cz/1">'],
  ['<a href="https://www.video.cz">', '<a href="https://www.video.cz">'],
])('the description %s is drawn as %s', (html, drawn) => {
  expect(prepareDescription(html)).toBe(drawn)
})

it.each([
  { box: { text: '//www.a.cz', richText: { source: '' } }, drawn: '//www.a.cz' },
  { box: { text: 'a', richText: { source: '<p></p>//www.a.cz' } }, drawn: '<p></p>https://www.a.cz' },
  { box: {}, drawn: undefined },
])('the box $box is drawn as $drawn', ({ box, drawn }) => {
  expect(getInfoboxHtml({ id: '1', ...box })).toBe(drawn)
})
