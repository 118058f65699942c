import { startHttpMetric } from '@/platform/network/httpMetrics'
import type { ShopResponse } from '../RequestFailure'

const start = async (url: string, method: string) => {
  try {
    return await startHttpMetric(url, method)
  } catch {
    return undefined
  }
}

/** Begins to measure a call, and gives the function that ends it. The call itself never waits for the measuring. */
export const measureRequest = (url: string, method: string) => {
  const started = start(url, method)

  return async (response?: ShopResponse) => {
    const metric = await started
    try {
      metric?.setHttpResponseCode(response?.status ?? null)
      metric?.setResponseContentType(response?.headers['content-type'] ?? null)
      await metric?.stop()
    } catch {
      // A lost measurement is no failure of the call.
    }
  }
}
