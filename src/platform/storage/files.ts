import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { encodeFileName } from './encodeFileName'
import type { Files } from './files.types'

const getCached = (fileName: string) => new File(Paths.cache, encodeFileName(fileName))

export const files: Files = {
  writeToCache: async (fileName, base64) => {
    const file = getCached(fileName)
    file.create({ overwrite: true })
    await file.write(base64, { encoding: 'base64' })
    return file.uri
  },
  share: (uri, mimeType) => shareAsync(uri, { mimeType }),
  download: async (url, fileName) => {
    const file = await File.downloadFileAsync(url, getCached(fileName), { idempotent: true })
    return file.uri
  },
  deleteDocuments: async () => {
    for (const entry of Paths.cache.list()) {
      if (entry instanceof File && entry.extension === '.pdf') entry.delete()
    }
  },
}
