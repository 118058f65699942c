import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'

const FOREVER = 'public, max-age=31536000, immutable'
/** The export puts a hash of the content into the names of these. */
const HASHED = /[.-][0-9a-f]{20,}\./

/** The exported application. Its screens have no files, so every unknown path gets the one page. */
export const createWebPages = (folder: string) =>
  new Hono()
    .use(
      serveStatic({
        root: folder,
        precompressed: true,
        onFound: (path, c) => c.header('Cache-Control', HASHED.test(path) ? FOREVER : 'no-cache'),
      }),
    )
    .get(serveStatic({ root: folder, path: 'index.html', onFound: (_, c) => c.header('Cache-Control', 'no-cache') }))
