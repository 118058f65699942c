// A module imports only from its own layer and from those before it in this list; this names each import that does not.
import { globSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { root } from './install.mjs'

const LAYERS = [
  'platform',
  'core',
  // Knows no store: the session is handed to it at start.
  'api',
  'state',
  'data',
  'theme',
  'components',
  'shop',
  'screens',
  'devtools',
  // Sample records, which only the catalogue may ship.
  'fixtures',
  'stories',
  'navigation',
  'app',
]
/** Names and parameters of the routes, by which pages open one another. */
const FOR_ALL = 'navigation/routes'
const WITH_SEPARATE_AREAS = 'screens'

const src = join(root, 'src')
const IMPORT = /(?:\bfrom|\bimport|\b(?:import|require)\()\s*'([^']+)'/g

const getTarget = (file, path) => {
  if (path.startsWith('@/')) return path.slice(2)
  return path.startsWith('.') ? relative(src, join(dirname(file), path)).replace('../', '') : ''
}

const isAllowed = (from, to) => {
  const [[layer, area], [targetLayer, targetArea]] = [from.split('/'), to.split('/')]
  if (to === FOR_ALL || !LAYERS.includes(targetLayer)) return true
  if (layer === targetLayer) return layer !== WITH_SEPARATE_AREAS || area === targetArea
  return LAYERS.indexOf(targetLayer) < LAYERS.indexOf(layer)
}

const explain = (from, to) =>
  from.split('/')[0] === to.split('/')[0]
    ? 'no area borrows from another, what two areas need lives in shop/'
    : "each layer imports only from those above it in README's table"

const files = globSync(`${src}/*/**/*.{ts,tsx}`).filter((file) => !/\.test\./.test(file))
const wrong = files.flatMap((file) => {
  const from = relative(src, file)
  const targets = [...readFileSync(file, 'utf8').matchAll(IMPORT)].map(([, path]) => getTarget(file, path))
  return targets
    .filter((to) => !isAllowed(from, to))
    .map((to) => `src/${from} must not import ${to}: ${explain(from, to)}`)
})
for (const line of wrong) console.log(line)
process.exit(wrong.length > 0 ? 1 : 0)
