import { playCall, recordCall } from '../testPhone/testPhone.web'
import { encodeFileName } from './encodeFileName'
import type { Files } from './files.types'

/** Address of a written file → its name, which a blob's address does not tell. */
const fileNames = new Map<string, string>()

const keepBlob = (blob: Blob, fileName: string) => {
  const uri = URL.createObjectURL(blob)
  fileNames.set(uri, encodeFileName(fileName))
  return uri
}

const saveToDisk = (uri: string) => {
  const link = document.createElement('a')
  link.href = uri
  link.download = fileNames.get(uri) ?? 'file'
  link.click()
  return undefined
}

export const files: Files = {
  writeToCache: async (fileName, base64) => {
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))
    return keepBlob(new Blob([bytes]), fileName)
  },
  share: async (uri, mimeType) => {
    await playCall('files.share', { fileName: fileNames.get(uri), mimeType }, () => saveToDisk(uri))
  },
  download: async (url, fileName) => {
    recordCall('files.download', { url, fileName })
    const response = await fetch(url)
    if (!response.ok) throw new Error(`Download answered ${response.status}`)
    return keepBlob(await response.blob(), fileName)
  },
  deleteDocuments: async () => {
    for (const uri of fileNames.keys()) URL.revokeObjectURL(uri)
    fileNames.clear()
  },
}
