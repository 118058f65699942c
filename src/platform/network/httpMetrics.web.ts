import { recordCall } from '../testPhone/testPhone.web'
import type { StartHttpMetric } from './httpMetrics.types'

export const startHttpMetric: StartHttpMetric = async (url, method) => {
  const metric = { url, method, code: null as number | null, contentType: null as string | null }

  return {
    setHttpResponseCode: (code) => {
      metric.code = code
    },
    setResponseContentType: (contentType) => {
      metric.contentType = contentType
    },
    stop: async () => recordCall('httpMetrics.stop', metric),
  }
}
