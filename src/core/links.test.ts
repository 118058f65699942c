import { links } from '@/platform/links/links'
import { openNavigation, openURL } from './links'

jest.mock('@/platform/links/links', () => ({ links: { canOpenURL: jest.fn(), openURL: jest.fn(async () => {}) } }))

beforeEach(() => jest.clearAllMocks())

it.each([true, false])('opens an address only when the phone can (%s)', async (canOpen) => {
  jest.mocked(links.canOpenURL).mockResolvedValue(canOpen)
  await openURL('tel:+420777123456')
  expect(jest.mocked(links.openURL).mock.calls).toEqual(canOpen ? [['tel:+420777123456']] : [])
})

it('opens nothing, and raises nothing, when the system cannot read an address', async () => {
  jest.mocked(links.canOpenURL).mockRejectedValue(new Error('Unable to read the address'))
  await openURL('https://%')
  expect(links.openURL).not.toHaveBeenCalled()
})

it.each([
  { label: undefined, url: 'maps:0,0?q=Mapa@50.1,14.4' },
  { label: 'Dům U Lípy', url: 'maps:0,0?q=D%C5%AFm%20U%20L%C3%ADpy@50.1,14.4' },
])('shows $url', ({ label, url }) => {
  openNavigation(50.1, 14.4, label)
  expect(links.openURL).toHaveBeenCalledWith(url)
})
