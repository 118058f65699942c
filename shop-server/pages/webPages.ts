import { existsSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'

const FOREVER = 'public, max-age=31536000, immutable'
/** Files whose name has a hash of their content, which the export puts there. */
const HASHED = /[.-][0-9a-f]{20,}\./

/** Writes a compressed copy beside each script, where the server looks for it. A changed script has another name. */
const compressScripts = (folder: string) => {
  const scripts = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.js') && HASHED.test(name))
    .map((name) => join(folder, name))

  for (const path of scripts.filter((script) => !existsSync(`${script}.gz`))) {
    // Several shops may start on the same folder, and none must send half a file.
    const unfinished = `${path}.${process.pid}`
    writeFileSync(unfinished, gzipSync(readFileSync(path)))
    renameSync(unfinished, `${path}.gz`)
  }
}

/** The exported application. Its screens have no files, so every unknown path gets the one page. */
export const createWebPages = (folder: string) => {
  compressScripts(folder)
  return new Hono()
    .use(
      serveStatic({
        root: folder,
        precompressed: true,
        onFound: (path, c) => c.header('Cache-Control', HASHED.test(path) ? FOREVER : 'no-cache'),
      }),
    )
    .get(serveStatic({ root: folder, path: 'index.html', onFound: (_, c) => c.header('Cache-Control', 'no-cache') }))
}
