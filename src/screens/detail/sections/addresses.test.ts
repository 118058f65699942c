import '../../../../tests/phone'
import { EnvType } from '@/core/environments'
import { openURL } from '@/core/links'
import { openAttachment } from './MemoProductDetailAttachments'
import { getVariantUrl } from './MemoProductDetailVariants'

jest.mock('@/core/links', () => ({ openURL: jest.fn() }))
jest.mock('@/platform/system/settings', () => {
  const { makeSettings } = jest.requireActual('@/platform/system/makeSettings')
  return { BUILD_SETTINGS: makeSettings({ RYX_IMAGE_HOST: 'https://pictures.test' }, 'https://shop.test') }
})

it.each([
  [EnvType.PRODUCTION, '/soubory/navod.pdf', ['https://shop.test/soubory/navod.pdf']],
  [EnvType.TEST2, '/soubory/navod.pdf', ['https://shop.test/test2/soubory/navod.pdf']],
  [EnvType.PRODUCTION, '@elsewhere.test/navod.pdf', ['https://shop.test/@elsewhere.test/navod.pdf']],
  [EnvType.DEBUG, '/soubory/navod.pdf', []],
])('an attachment opens below the host of %s: %s', async (environment, path, opened) => {
  jest.mocked(openURL).mockClear()
  await openAttachment(path, environment)
  expect(jest.mocked(openURL).mock.calls.flat()).toEqual(opened)
})

it.each([
  ['/obrazek/1.jpg', 'https://pictures.test/obrazek/1.jpg'],
  ['obrazek/1.jpg', 'https://pictures.test/obrazek/1.jpg'],
  ['https://elsewhere.test/1.jpg', 'https://elsewhere.test/1.jpg'],
])('the picture %s is loaded from %s', (address, url) => {
  expect(getVariantUrl(address)).toBe(url)
})
