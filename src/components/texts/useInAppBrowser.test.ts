import { renderHook } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { toast } from '@/platform/dialogs/toast'
import { inAppBrowser } from '@/platform/links/inAppBrowser'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { useInAppBrowser } from './useInAppBrowser'

jest.mock('@/platform/links/inAppBrowser', () => ({ inAppBrowser: { isAvailable: async () => true, open: jest.fn() } }))
jest.mock('@/platform/dialogs/toast', () => ({ toast: { show: jest.fn() } }))

const FAILURE = ['Stránku se nepodařilo otevřít.', 'SHORT']

it.each([
  { url: 'https://example.cz/platba', open: async () => {}, opened: 1, toasts: [] },
  {
    url: 'https://example.cz/platba',
    open: () => Promise.reject(new Error('No window')),
    opened: 1,
    toasts: [FAILURE],
  },
  { url: 'javascript:alert(1)', open: async () => {}, opened: 0, toasts: [FAILURE] },
  { url: 'mailto:info@example.cz', open: async () => {}, opened: 0, handedOver: 1, toasts: [] },
  { url: 'tel:+420601000000', open: async () => {}, opened: 0, handedOver: 1, toasts: [] },
])('opening $url shows $toasts', async ({ url, open, opened, handedOver = 0, toasts }) => {
  jest.clearAllMocks()
  jest.mocked(inAppBrowser.open).mockImplementation(open)
  const { result } = await renderHook(useInAppBrowser, { wrapper: ColorThemeProvider })
  await result.current.openLink(url)

  expect(inAppBrowser.open).toHaveBeenCalledTimes(opened)
  expect(Linking.openURL).toHaveBeenCalledTimes(handedOver)
  expect(jest.mocked(toast.show).mock.calls).toEqual(toasts)
})
