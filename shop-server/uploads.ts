import { randomUUID } from 'node:crypto'
import type { Environment } from './Environment.ts'
import { OWN_HOST } from './ownHost.ts'

/** Gives the address under which the file can be read again. */
export const keepUpload = async ({ name, uploads }: Environment, file: File) => {
  const id = randomUUID()
  uploads.set(id, { type: file.type, content: await file.arrayBuffer() })
  return `${OWN_HOST}/${name}/uploads/${id}`
}
