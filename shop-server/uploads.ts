import { randomUUID } from 'node:crypto'
import type { Environment } from './Environment.ts'
import { OWN_HOST } from './ownHost.ts'
import { ShopFailure } from './ShopFailure.ts'

const MEGABYTE = 1_000_000
const PICTURE_TYPES = ['image/jpeg', 'image/jpg', 'image/png']

export const unsupportedFile = () => new ShopFailure(415, 1018, 'Typ souboru není podporovaný.')

/** The first rule that some file breaks is the reason of the refusal. */
export const checkFiles = (files: File[]) => {
  const pictures = files.filter(({ type }) => PICTURE_TYPES.includes(type))
  const videos = files.filter(({ type }) => type.startsWith('video/'))
  const isLarger = (megabytes: number) => (file: File) => file.size > megabytes * MEGABYTE

  if (pictures.length + videos.length < files.length) {
    throw unsupportedFile()
  }
  if (pictures.length > 3) {
    throw new ShopFailure(422, 1016, 'Je možné odeslat maximálně 3 obrázky.')
  }
  if (videos.length > 1) {
    throw new ShopFailure(422, 1017, 'Je možné přidat maximálně 1 video.')
  }
  if (pictures.some(isLarger(3))) {
    throw new ShopFailure(413, 1014, 'Maximální velikost fotografie může být 3 MB.')
  }
  if (videos.some(isLarger(200))) {
    throw new ShopFailure(413, 1015, 'Maximální velikost videa může být 200 MB.')
  }
}

/** Gives the address under which the file can be read again. */
export const keepUpload = async ({ name, uploads }: Environment, file: File) => {
  const id = randomUUID()
  uploads.set(id, { type: file.type, content: await file.arrayBuffer() })
  return `${OWN_HOST}/${name}/uploads/${id}`
}
