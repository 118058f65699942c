import { cpSync, mkdtempSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { root } from './install.mjs'

/** A copy of some files of the project in a folder of its own, with the same packages. */
export const copyProject = (names) => {
  const folder = mkdtempSync(join(tmpdir(), 'ryxshop-'))
  for (const name of names) {
    cpSync(join(root, name), join(folder, name), { recursive: true })
  }
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'))
  return folder
}
