import { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker'
import type { MediaAsset, MediaPickerOptions } from './mediaPicker.types'

export const pickFromLibrary = async ({
  selectionLimit,
  withVideos = false,
}: MediaPickerOptions): Promise<MediaAsset[] | null> => {
  const { canceled, assets } = await launchImageLibraryAsync({
    mediaTypes: withVideos ? ['images', 'videos'] : ['images'],
    allowsMultipleSelection: selectionLimit > 1,
    selectionLimit,
    // Photos of an iPhone are HEIC pictures, which the shop does not take.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  })
  if (canceled) return null
  return assets.slice(0, selectionLimit).map(({ uri, fileName, mimeType, assetId }) => ({
    uri,
    fileName: fileName ?? uri.split('/').pop() ?? 'file',
    type: mimeType,
    id: assetId ?? uri,
  }))
}
