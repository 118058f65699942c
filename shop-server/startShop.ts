import type { AddressInfo } from 'node:net'
import { createAdaptorServer } from '@hono/node-server'
import { createSampleShop } from '../fixtures/createSampleShop.ts'
import { connectDoors, type ShopDoors } from './connectDoors.ts'
import { createShop } from './createShop.ts'
import { OWN_HOST } from './ownHost.ts'
import { DEFAULT_SIGNING_KEY } from './signing.ts'

export type ShopSettings = {
  /** Any free one when left out. */
  port?: number
  /** Whether phones of the same network may come too; otherwise only this computer. */
  isForPhones?: boolean
  /** The exported browser application, served from the same address. */
  webFolder?: string
  signingKey?: string
}

export type RunningShop = {
  /** Without a slash at its end. */
  url: string
  close: () => Promise<void>
  /** The test doors of one environment, which begins with its first use. "production" has no part in the API's path. */
  environment: (name: string) => ShopDoors
}

export const startShop = async ({
  port = 0,
  isForPhones = false,
  webFolder,
  signingKey,
}: ShopSettings = {}): Promise<RunningShop> => {
  const shop = createShop({
    sample: createSampleShop({ now: Date.now(), pictureHost: OWN_HOST }),
    signingKey: signingKey || process.env.RYX_SIGNING_KEY || DEFAULT_SIGNING_KEY,
    hasDoors: !isForPhones,
    webFolder,
  })
  // The adaptor would otherwise put its own Request and Response in place of the whole process's.
  const server = createAdaptorServer({ fetch: shop.fetch, overrideGlobalObjects: false })
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, isForPhones ? undefined : 'localhost', resolve)
  })
  const url = `http://localhost:${(server.address() as AddressInfo).port}`

  return {
    url,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve())
        if ('closeAllConnections' in server) {
          server.closeAllConnections()
        }
      }),
    environment: (name) => connectDoors(url, name),
  }
}
