import { getPerformance, httpMetric } from '@react-native-firebase/perf'
import type { StartHttpMetric } from './httpMetrics.types'

const METHODS = ['GET', 'POST', 'PUT', 'DELETE', 'PATCH', 'HEAD', 'OPTIONS'] as const

export const startHttpMetric: StartHttpMetric = async (url, method) => {
  const known = METHODS.find((name) => name === method.toUpperCase())
  if (!known) throw new Error(`No metric for method ${method}`)
  const metric = httpMetric(getPerformance(), url, known)
  await metric.start()

  return {
    setHttpResponseCode: (code) => metric.setHttpResponseCode(code),
    setResponseContentType: (contentType) => metric.setResponseContentType(contentType),
    stop: async () => {
      await metric.stop()
    },
  }
}
