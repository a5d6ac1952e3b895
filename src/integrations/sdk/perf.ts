import { getPerformance, httpMetric } from '@react-native-firebase/perf'

const methods = ['GET', 'HEAD', 'PUT', 'POST', 'PATCH', 'TRACE', 'DELETE', 'CONNECT', 'OPTIONS'] as const

export interface Perf {
  /** Throws for a method that HTTP does not know. */
  newHttpMetric(address: string, method: string): HttpMetric
}

interface HttpMetric {
  putAttribute(name: string, text: string): void
  setHttpResponseCode(code: number): void
  setResponseContentType(type: string): void
  start(): Promise<void>
  stop(): Promise<void>
}

export const perf: Perf = {
  newHttpMetric(address, method) {
    const known = methods.find((name) => name === method)
    if (!known) throw new Error(`Unknown HTTP method: ${method}`)
    const metric = httpMetric(getPerformance(), address, known)
    return {
      putAttribute: (name, text) => metric.putAttribute(name, text),
      setHttpResponseCode: (code) => metric.setHttpResponseCode(code),
      setResponseContentType: (type) => metric.setResponseContentType(type),
      start: async () => metric.start(),
      stop: async () => metric.stop(),
    }
  },
}
