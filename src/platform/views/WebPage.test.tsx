import { render, screen } from '@testing-library/react-native'
import { WebPage } from './WebPage'

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native')
    return <View testID="page" {...props} />
  },
}))

it.each([
  { url: 'https://www.youtube.com/embed/a', isLoaded: true },
  { url: 'about:srcdoc', isLoaded: true },
  { url: 'tel:+420601000000', isLoaded: false },
  { url: 'intent://scan/#Intent;end', isLoaded: false },
  { url: 'http://example.com', isLoaded: false },
])('an embedded page goes to $url: $isLoaded, and hands no address to the system', async ({ url, isLoaded }) => {
  await render(<WebPage uri="https://example.com" />)
  const { originWhitelist, onShouldStartLoadWithRequest } = screen.getByTestId('page').props
  expect(originWhitelist).toEqual(['*'])
  expect(onShouldStartLoadWithRequest({ url })).toBe(isLoaded)
})

it('tells a player which site it stands in', async () => {
  await render(<WebPage uri="https://example.com" />)
  expect(screen.getByTestId('page').props.source.headers).toEqual({ Referer: expect.stringMatching(/^https?:\/\/\w/) })
})
