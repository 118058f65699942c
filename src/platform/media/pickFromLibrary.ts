import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import {
  type ImagePickerAsset,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import type { MediaAsset, MediaPickerOptions } from './mediaPicker.types'

/** The shop takes no larger pictures. */
const MOST_BYTES = 3_000_000
/** In pixels. At this size, even a picture of mere noise stays within the limit. */
const LONGEST_EDGE = 2048

/** A drawing may have a transparent ground, which a JPEG would make black. */
const isSmallDrawing = ({ mimeType, fileSize = Number.POSITIVE_INFINITY }: ImagePickerAsset, mostBytes = MOST_BYTES) =>
  mimeType === 'image/png' && fileSize <= mostBytes

/** Drawn anew, a photo is small enough, no longer HEIC, and does not tell where it was taken. */
const redraw = async (asset: ImagePickerAsset): Promise<ImagePickerAsset> => {
  const bounds = { maxWidth: LONGEST_EDGE, maxHeight: LONGEST_EDGE }
  const picture = await ImageManipulator.manipulate(asset.uri, bounds).renderAsync()
  // A well-packed drawing grows when it is drawn anew.
  const format = isSmallDrawing(asset, MOST_BYTES / 2) ? SaveFormat.PNG : SaveFormat.JPEG
  const { uri } = await picture.saveAsync({ format, compress: 0.8 })
  const ending = format === SaveFormat.PNG ? '.png' : '.jpg'
  return { ...asset, uri, fileName: asset.fileName?.replace(/(\.\w+)?$/, ending), mimeType: `image/${format}` }
}

/** What the phone itself cannot read goes out as it is: the shop tells the customer what is wrong with it. */
const tryRedrawing = (asset: ImagePickerAsset) => redraw(asset).catch(() => asset)

const prepare = async (asset: ImagePickerAsset, isPublic: boolean): Promise<MediaAsset> => {
  const isRedrawn = asset.type === 'image' && (isPublic || !isSmallDrawing(asset))
  const { uri, fileName, mimeType } = isRedrawn ? await (isPublic ? redraw : tryRedrawing)(asset) : asset
  return { uri, fileName: fileName ?? uri.split('/').pop() ?? 'file', type: mimeType, id: asset.assetId ?? asset.uri }
}

export const pickFromLibrary = async ({
  selectionLimit,
  withVideos = false,
  isPublic = false,
}: MediaPickerOptions): Promise<MediaAsset[] | null> => {
  const { canceled, assets } = await launchImageLibraryAsync({
    mediaTypes: withVideos ? ['images', 'videos'] : ['images'],
    allowsMultipleSelection: selectionLimit > 1,
    selectionLimit,
    // Videos come in the form that most others can play.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  })
  return canceled ? null : Promise.all(assets.slice(0, selectionLimit).map((asset) => prepare(asset, isPublic)))
}
