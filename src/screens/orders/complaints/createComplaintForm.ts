import type { ComplainableProductRecord } from '@/api/records/afterSales'
import type { MediaAsset } from '@/platform/media/mediaPicker.types'
import type { FormParts } from '@/platform/network/http.types'

export const RESOLUTIONS = { 0: { label: 'Oprava' }, 1: { label: 'Výměna' }, 2: { label: 'Vrácení peněz' } }

type Complaint = {
  purchase: ComplainableProductRecord
  addressId?: string
  description: string
  /** A key of the resolutions. */
  resolution: string
  attachments: MediaAsset[]
}

const isOfType = (type: string) => (asset: MediaAsset) => !!asset.type?.includes(type)

/** The shop takes three pictures, or two and a video. */
const createFiles = (attachments: MediaAsset[]): FormParts => {
  const pictures = attachments.filter(isOfType('image'))
  const [image1, image2, image3] = pictures
  const files = { image1, image2, file: image3 ?? attachments.find(isOfType('video')) }
  return Object.entries(files).flatMap(([name, asset]) =>
    asset ? { name, value: { uri: asset.uri, name: asset.fileName, type: asset.type ?? '' } } : [],
  )
}

export const createComplaintForm = ({
  purchase,
  addressId,
  description,
  resolution,
  attachments,
}: Complaint): FormParts => [
  ...(addressId ? [{ name: 'addressId', value: addressId }] : []),
  { name: 'stockItemId', value: purchase.product.id },
  { name: 'serialNumber', value: String(purchase.serialNumbers[0]) },
  { name: 'description', value: description },
  { name: 'deliveryRowId', value: purchase.deliveryRowId },
  ...createFiles(attachments),
  { name: 'liquidationTypeId', value: String(Number(resolution) + 1) },
]
