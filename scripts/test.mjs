import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { installBrowser, installPackages, root, start } from './install.mjs'

const began = Date.now()
const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(0)} s`.padStart(6)
const failures = []

async function step(name, work) {
  const since = Date.now()
  const problem = await work()
  console.log(`${problem ? 'FAILED' : 'ok    '} ${seconds(since)}  ${name}`)
  if (problem) {
    console.log(problem)
    failures.push(name)
  }
}

const run = (command, env) => async () => {
  const child = start(command, { env })
  // Leaves out the tests that passed, which would bury the rest.
  return (await child.ended) === 0 ? '' : child.output().replace(/^ *(PASS|✓) .*\n/gm, '')
}

const results = join(root, 'dist/results')
rmSync(results, { recursive: true, force: true })
mkdirSync(results, { recursive: true })

await step('packages', installPackages)
await step('browser', installBrowser)
await Promise.all([
  step('types', run('tsc --noEmit')),
  step('style, faults and import borders', run('npm run lint')),
  step('files, exports and types that nobody uses', run('npm run unused')),
  step('functions left out by the React Compiler', run('npm run compiler')),
  step('phone projects can be generated', run('node scripts/prebuildCheck.mjs')),
])
await step('browser build', run('npm run build:web'))
const phones = step('Android and iOS bundles', run('npm run build:phones'))
// Many tests have requests fail on purpose, and each is logged.
await step(
  'unit and component tests',
  run(`jest --silent --json --outputFile=${join(results, 'jest.json')} --maxWorkers=6`),
)
await step(
  'journeys in the browser',
  run('playwright test', { PLAYWRIGHT_JSON_OUTPUT_NAME: join(results, 'journeys.json') }),
)
await phones

const read = (name, count) => {
  try {
    return count(JSON.parse(readFileSync(join(results, name), 'utf8')))
  } catch {
    return { passed: 0, failed: 1 }
  }
}
const unit = read('jest.json', (all) => ({ passed: all.numPassedTests, failed: all.numFailedTests }))
const journeys = read('journeys.json', ({ stats }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected,
  flaky: stats.flaky,
}))

console.log(`\nWhole run: ${seconds(began).trim()}`)
if (failures.length > 0) console.log(`Failed: ${failures.join(', ')}`)
console.log(`Unit and component tests: ${unit.passed}, journeys in the browser: ${journeys.passed}`)
if (journeys.flaky) console.log(`Only at the second try: ${journeys.flaky} journeys, see ${results}/journeys.json`)
console.log(`${unit.passed + journeys.passed} passed, ${unit.failed + journeys.failed} failed`)
process.exit(failures.length > 0 ? 1 : 0)
