import '../../../tests/phone'
import { renderHook } from '@testing-library/react-native'
import { toast } from '@/platform/dialogs/toast'
import { links } from '@/platform/links/links'
import { analytics } from '@/platform/services/analytics'
import { type BannerLink, useTavoroLinkButton } from './links'

jest.mock('@/platform/links/links', () => ({ links: { openURL: jest.fn(async () => {}) } }))

const LINK: BannerLink = { text: 'Přejít', url: 'https://a.test', promoId: 'p', promoName: 'Jaro', variant: 'CATEGORY' }
const SEARCH = { betterCategoryLink: true, utmParameters: 'utm_source=ryx&utm_medium=app' }
const STORE = { ios: { appName: 'partner', appId: '42', storeLocale: 'cz' } }
const FAILURE = 'Nastala chyba při přechodu na odkaz.'

const press = async (link: Partial<BannerLink>) => {
  const { result } = await renderHook(() => useTavoroLinkButton({ ...LINK, ...link }))
  await result.current.onPress()
  return {
    text: result.current.text,
    opened: jest.mocked(links.openURL).mock.lastCall?.[0],
    told: jest.mocked(toast.show).mock.lastCall?.[0],
  }
}

beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})

it.each<[string, Partial<BannerLink>, { opened?: string; told?: string }]>([
  ['an address', {}, { opened: 'https://a.test' }],
  [
    'a search for what the listing shows',
    { ...SEARCH, seoTitle: 'Audio & video', mainCategorySeoTitle: 'Elektro' },
    { opened: 'https://tavoro.invalid/vyhledavani?string=Audio%20%26%20video&utm_source=ryx&utm_medium=app' },
  ],
  [
    'a search for the category above it',
    { ...SEARCH, mainCategorySeoTitle: 'Elektro' },
    { opened: 'https://tavoro.invalid/vyhledavani?string=Elektro&utm_source=ryx&utm_medium=app' },
  ],
  ['the address when there is nothing to search for', SEARCH, { opened: 'https://a.test' }],
  ['an application in this phone’s store', { url: STORE }, { opened: 'https://apps.apple.com/cz/app/partner/id42' }],
  [
    'nothing when it is in the other store only',
    { url: { android: { appId: 'a' } } },
    { told: 'Aplikace v App Store není dostupná.' },
  ],
  ['no script', { url: 'javascript:alert(1)' }, { told: FAILURE }],
])('leads to %s', async (_case, link, outcome) => {
  expect(await press(link)).toEqual({ text: 'Přejít', ...outcome })
})

it("without a text, the button offers the partner's application, and fails unless it links to the store", async () => {
  const text = 'Stáhnout si aplikaci a ušetřit'
  expect(await press({ text: '' })).toEqual({ text, told: FAILURE })
  expect(await press({ text: '', url: STORE })).toMatchObject({ text, opened: expect.stringContaining('id42') })
})

it('reports the press with its place, unless the promotion has no name', async () => {
  await press({})
  expect(analytics.logEvent).toHaveBeenCalledWith('select_promotion', {
    promotion_id: 'p',
    promotion_name: 'Jaro',
    creative_name: 'banner',
    creative_slot: 'category',
    location_id: 'mobile',
  })
  await press({ promoName: '' })
  expect(analytics.logEvent).toHaveBeenCalledTimes(1)
})
