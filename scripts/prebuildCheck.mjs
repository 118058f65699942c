// Generates the Android and iOS projects in a folder of their own: settings and plugins that do not fit show here.
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { root, start } from './install.mjs'

const folder = mkdtempSync(join(tmpdir(), 'ryxshop-prebuild-'))
for (const name of ['app.config.ts', 'package.json', 'tsconfig.json', 'index.ts', 'assets', 'native']) {
  cpSync(join(root, name), join(folder, name), { recursive: true })
}
symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'))
const prebuild = start(`cd ${folder} && expo prebuild --no-install`, { env: { EXPO_OFFLINE: '1', CI: '1' } })
const code = await prebuild.ended
rmSync(folder, { recursive: true, force: true })
if (code !== 0) console.error(prebuild.output())
process.exit(code)
