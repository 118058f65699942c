import { fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import type { TestInstance } from 'test-renderer'
import { renderApp } from '../../../tests/render'
import { formatServiceUrl, HTMLContent } from './html'

it.each([
  ['<a href="pojisteni/x">', '<a href="https://shop.invalid/pojisteni/x">'],
  ["<a href='/pojisteni'>", "<a href='https://shop.invalid/pojisteni'>"],
  ['<a href="a"><a href="b">', '<a href="https://shop.invalid/a"><a href="b">'],
  ['<a href="https://jinde.example/a">', '<a href="https://jinde.example/a">'],
  ['<a href="mailto:a@b.cz">', '<a href="mailto:a@b.cz">'],
  ['<a href="#dole">', '<a href="#dole">'],
  ['<a href="https://shop.invalid/a"><a href="b">', '<a href="https://shop.invalid/a"><a href="b">'],
  ['<p>bez odkazu</p>', '<p>bez odkazu</p>'],
])('completes the first link of %s', (html, completed) => {
  expect(formatServiceUrl(html)).toBe(completed)
})

it.each([
  ['zaruka', ['https://shop.invalid/zaruka']],
  ['/zaruka?a=1', ['https://shop.invalid/zaruka?a=1']],
  ['https://jinde.example/a', ['https://jinde.example/a']],
  ['tel:+420123456789', ['tel:+420123456789']],
  ['#dole', []],
])('a pressed link to %s', async (target, opened) => {
  const onLinkPress = jest.fn()
  await renderApp(<HTMLContent html={`<p>Viz <a href="${target}">odkaz</a></p>`} onLinkPress={onLinkPress} />)
  await fireEvent.press(screen.getByText('odkaz'))
  expect(onLinkPress.mock.calls.flat()).toEqual(opened)
})

const getText = (node: string | TestInstance): string =>
  typeof node === 'string' ? node : node.children.map(getText).join('')

it('draws a long text whole, with each line as its frames want it', async () => {
  const html = `Hned <b>zkraje</b><div>jeden</div><section>druhý</section>${'<p>text</p>'.repeat(30)}&nbsp;
    <div style="color: red"><p>červeně</p></div>konec`
  await renderApp(<HTMLContent html={html} />)
  const lines = screen.container.queryAll(({ type, parent }) => type === 'Text' && parent?.type !== 'Text')
  const texts = Array.from({ length: 30 }, () => 'text')
  expect(lines.map(getText)).toEqual(['Hned zkraje', 'jeden', 'druhý', ...texts, '\u00a0', 'červeně', 'konec'])
  expect(screen.getByText('červeně')).toHaveStyle({ color: 'red' })
})

it('draws no script, and only secure frames', async () => {
  await renderApp(
    <HTMLContent
      html={`<p>Text</p><script>steal()</script>
        <iframe src="https://video.example/1" width="160" height="90"></iframe>
        <iframe src="http://video.example/2"></iframe><iframe src="javascript:steal()"></iframe>`}
    />,
  )
  expect(screen.queryByText(/steal/)).toBeNull()
  const frames = screen.container.queryAll(({ type }) => type === 'WebView')
  expect(frames.map(({ props }) => props.source.uri)).toEqual(['https://video.example/1'])
})

it.each([
  ['width="160" height="120"', 0.75],
  ['width="100%" height="315"', 9 / 16],
  ['width="560"', 9 / 16],
])('a frame with %s has the proportion %d', async (size, ratio) => {
  await renderApp(<HTMLContent html={`<iframe src="https://video.example/1" ${size}></iframe>`} />)
  const [frame] = screen.container.queryAll(({ type }) => type === 'WebView')
  const { width, height } = StyleSheet.flatten(frame?.props.style)
  expect(height / width).toBeCloseTo(ratio)
})
