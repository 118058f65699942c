import { links } from '@/platform/links/links'
import { openNavigation, openURL } from './links'
import { SYSTEM } from './system'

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
  { isIos: true, label: undefined, url: 'maps:0,0?q=Mapa@50.1,14.4' },
  { isIos: true, label: 'Dům U Lípy', url: 'maps:0,0?q=D%C5%AFm%20U%20L%C3%ADpy@50.1,14.4' },
  { isIos: false, label: 'Sklad #2 & dílna', url: 'geo:0,0?q=50.1,14.4(Sklad%20%232%20%26%20d%C3%ADlna)' },
])('shows $url', ({ isIos, label, url }) => {
  jest.replaceProperty(SYSTEM, 'isIos', isIos)
  openNavigation(50.1, 14.4, label)
  expect(links.openURL).toHaveBeenCalledWith(url)
})
