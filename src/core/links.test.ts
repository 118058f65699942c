import { links } from '@/platform/links/links'
import { openNavigation, openURL } from './links'

jest.mock('@/platform/links/links', () => ({ links: { canOpenURL: jest.fn(), openURL: jest.fn(async () => {}) } }))

beforeEach(() => jest.clearAllMocks())

it.each([true, false])('opens an address only when the phone can (%s)', async (canOpen) => {
  jest.mocked(links.canOpenURL).mockResolvedValue(canOpen)
  await openURL('tel:+420777123456')
  expect(jest.mocked(links.openURL).mock.calls).toEqual(canOpen ? [['tel:+420777123456']] : [])
})

it.each([
  { label: undefined, url: 'maps:0,0?q=Mapa@50.1,14.4' },
  { label: 'Dům U Lípy', url: 'maps:0,0?q=Dům U Lípy@50.1,14.4' },
])('shows $url', ({ label, url }) => {
  openNavigation(50.1, 14.4, label)
  expect(links.openURL).toHaveBeenCalledWith(url)
})
