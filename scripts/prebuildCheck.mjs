// Generates the Android and iOS projects in a folder of their own: settings and plugins that do not fit show here.
import { rmSync } from 'node:fs'
import { copyProject } from './copyProject.mjs'
import { start } from './install.mjs'

const folder = copyProject(['app.config.ts', 'package.json', 'tsconfig.json', 'index.ts', 'src', 'assets', 'native'])
const prebuild = start(`cd ${folder} && expo prebuild --no-install`, { env: { EXPO_OFFLINE: '1', CI: '1' } })
const code = await prebuild.ended
rmSync(folder, { recursive: true, force: true })
if (code !== 0) console.error(prebuild.output())
process.exit(code)
