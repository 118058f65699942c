import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import type { Files } from './files.types'
import { getFileName } from './getFileName'

export const files: Files = {
  writeToCache: async (fileName, base64) => {
    const file = new File(Paths.cache, getFileName(fileName))
    file.create({ overwrite: true })
    file.write(base64, { encoding: 'base64' })
    return file.uri
  },
  share: (uri, mimeType) => shareAsync(uri, { mimeType }),
  download: async (url, fileName) => {
    const file = await File.downloadFileAsync(url, new File(Paths.cache, getFileName(fileName)), { idempotent: true })
    return file.uri
  },
}
