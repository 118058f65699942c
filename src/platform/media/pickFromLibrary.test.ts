import { type ImagePickerAsset, launchImageLibraryAsync } from 'expo-image-picker'
import { pickFromLibrary } from './pickFromLibrary'

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  UIImagePickerPreferredAssetRepresentationMode: {},
}))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate: (uri: string) => ({
      renderAsync: async () => {
        if (uri.includes('damaged')) throw new Error('It cannot be read')
        return { saveAsync: async () => ({ uri: 'file:///redrawn.jpg' }) }
      },
    }),
  },
}))

const HEIC: ImagePickerAsset = {
  uri: 'file:///a',
  type: 'image',
  fileName: 'IMG.1.HEIC',
  mimeType: 'image/heic',
  fileSize: 2_000_000,
  width: 4032,
  height: 3024,
}
const REDRAWN = { uri: 'file:///redrawn.jpg', type: 'image/jpeg' }

it.each<{ what: string; asset: Partial<ImagePickerAsset>; sent: object }>([
  { what: 'a photo', asset: {}, sent: { ...REDRAWN, fileName: 'IMG.1.jpg' } },
  { what: 'a photo without a name', asset: { fileName: null }, sent: { ...REDRAWN, fileName: 'redrawn.jpg' } },
  { what: 'a large drawing', asset: { mimeType: 'image/png', fileSize: 4_000_000 }, sent: REDRAWN },
  { what: 'a small drawing', asset: { mimeType: 'image/png' }, sent: { uri: 'file:///a', type: 'image/png' } },
  { what: 'a video', asset: { type: 'video', mimeType: 'video/mp4' }, sent: { uri: 'file:///a', type: 'video/mp4' } },
  { what: 'a damaged photo', asset: { uri: 'file:///damaged' }, sent: { uri: 'file:///damaged', type: 'image/heic' } },
])('prepares $what for the shop', async ({ asset, sent }) => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [{ ...HEIC, ...asset }] })
  expect(await pickFromLibrary({ selectionLimit: 1, withVideos: true })).toEqual([expect.objectContaining(sent)])
})

it('lets no picture out as it is where everybody may see it', async () => {
  const pickPublic = (asset: Partial<ImagePickerAsset>) => {
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [{ ...HEIC, ...asset }] })
    return pickFromLibrary({ selectionLimit: 1, isPublic: true })
  }
  expect(await pickPublic({ mimeType: 'image/png', fileSize: 1_000_000 })).toMatchObject([
    { uri: REDRAWN.uri, fileName: 'IMG.1.png', type: 'image/png' },
  ])
  // As a drawing it could grow beyond what the shop takes.
  expect(await pickPublic({ mimeType: 'image/png' })).toMatchObject([{ ...REDRAWN, fileName: 'IMG.1.jpg' }])
  await expect(pickPublic({ uri: 'file:///damaged' })).rejects.toThrow('It cannot be read')
})
