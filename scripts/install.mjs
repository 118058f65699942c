// Runs on the machine's own Node, before anything is installed: built-in modules only.
import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { createServer } from 'node:net'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Tools of the project come first, its own newer Node among them. */
export const environment = {
  ...process.env,
  PATH: [join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter),
  EXPO_NO_TELEMETRY: '1',
}

export function fail(message) {
  console.error(`\n${message}`)
  process.exit(1)
}

const readPackages = (...path) => JSON.parse(readFileSync(join(root, ...path), 'utf8')).packages

const hasAllPackages = () => {
  // npm's own list, written when everything is in place.
  if (!existsSync(join(root, 'node_modules', '.package-lock.json'))) return false
  const { '': _project, ...wanted } = readPackages('package-lock.json')
  const installed = readPackages('node_modules', '.package-lock.json')
  // Packages for other systems are left out.
  return Object.entries(wanted).every(([path, { version, optional }]) =>
    installed[path] ? installed[path].version === version : optional,
  )
}

/** Installs the packages unless those of the present lock file are there already. */
export function installPackages() {
  if (hasAllPackages()) return
  console.log('Installing packages (about a minute, only this once) ...')
  const { status } = spawnSync('npm', ['ci', '--loglevel=error'], { cwd: root, stdio: 'inherit' })
  if (status !== 0) fail('The packages could not be installed: see the lines above.')
}

const browsers = () =>
  [process.env.CHROMIUM, '/usr/bin/chromium', '/usr/bin/google-chrome'].find((path) => path && existsSync(path))

/** Puts a browser for the tests on this machine: Debian's own for root there, Playwright's elsewhere. */
export function installBrowser() {
  if (browsers()) return
  const isDebianRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0
  const command = isDebianRoot
    ? 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends chromium'
    : 'playwright install chromium'
  const { status } = spawnSync(command, { cwd: root, env: environment, shell: true, stdio: ['ignore', 'ignore', 2] })
  if (status !== 0) fail('No browser for the tests: install Chromium, or name one in the variable CHROMIUM.')
}

const isPortFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port)
  })

/** The given port, or the next one that no other program has. */
export const findFreePort = async (port) => ((await isPortFree(port)) ? port : findFreePort(port + 1))

/** Starts a command of the project; its output is kept and only shown when `onLine` wants it. */
export function start(command, { env = {}, onLine } = {}) {
  const child = spawn(command, { cwd: root, env: { ...environment, ...env }, shell: true, detached: true })
  let output = ''
  let unfinishedLine = ''
  const keep = (text) => {
    output += text
    const lines = (unfinishedLine + text).split('\n')
    unfinishedLine = lines.pop()
    for (const line of lines) onLine?.(line)
  }
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', keep)
  const ended = new Promise((resolve) => child.on('close', (code) => resolve(code ?? 1)))
  const stop = () => {
    try {
      process.kill(-child.pid)
    } catch {
      // The command has ended by itself.
    }
  }
  return { ended, stop, output: () => output }
}
