// `npm run bench`: medians of several runs in headless Chromium against the local shop, as a table.
import { execSync } from 'node:child_process'
import { readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { copyProject } from '../scripts/copyProject.mjs'
import { root } from '../scripts/install.mjs'
import { measurePages } from './pages.ts'

/** `floor` is what the empty application takes. */
export type Add = (measured: string, value: number, unit: string, floor?: number) => void

const write = (value: number, unit: string) =>
  `${value > 0 && value < 10 ? value.toFixed(2) : Math.round(value)} ${unit}`.trim()

const rows: Record<string, string>[] = []
const add: Add = (measured, value, unit, floor) => {
  const comparison = floor && { 'empty application': write(floor, unit), ratio: (value / floor).toFixed(2) }
  rows.push({ measured, value: write(value, unit), ...comparison })
}

const run = (command: string, cwd = root, env = {}) =>
  execSync(command, { cwd, env: { ...process.env, ...env }, stdio: 'pipe' })

/** An application with the same navigators and nothing in them: the floor that ours is measured against. */
const buildFloor = (output: string) => {
  const folder = copyProject([
    'app.config.ts',
    'metro.config.js',
    'tsconfig.json',
    'assets',
    'native',
    'scripts',
    'src',
    'bench',
  ])
  const project = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'))
  writeFileSync(join(folder, 'package.json'), JSON.stringify({ ...project, main: 'bench/EmptyApp.tsx' }))
  run(`npm run build:web -- --output-dir ${output}`, folder)
  rmSync(folder, { recursive: true, force: true })
}

const getSize = (...path: string[]) => statSync(join(...path)).size / 1e6

/** What the browser downloads before it draws anything, as the shop's server sends it. */
const getFirstDownload = (folder: string) => {
  const page = readFileSync(join(folder, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, script = '']) =>
    readFileSync(join(folder, script)),
  )
  return [page, ...scripts].reduce((sum, file) => sum + gzipSync(file).length, 0) / 1e6
}

const getBundleSize = (folder: string) => Math.max(...readdirSync(folder).map((name) => getSize(folder, name)))

console.log('Building the application and an empty one ...')
const web = join(root, 'dist/web')
const floor = join(root, 'dist/floor')
run('npm run build:web')
buildFloor(floor)
run('npm run build:phones')

add('first download in a browser, compressed', getFirstDownload(web), 'MB', getFirstDownload(floor))
add('Android bundle', getBundleSize(join(root, 'dist/phones/_expo/static/js/android')), 'MB')

console.log('Measuring pages ...')
await measurePages(web, floor, add)

const figures = join(root, 'dist/bench.json')
run('jest', root, { RYX_BENCH: figures })
for (const [measured, value] of Object.entries(JSON.parse(readFileSync(figures, 'utf8')))) {
  add(measured, Number(value), '')
}
console.table(rows)
