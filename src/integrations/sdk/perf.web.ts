import { call } from '@/device/preview/call'

import type { Perf } from './perf'

/** One record for each metric, when it stops. */
export const perf: Perf = {
  newHttpMetric(address, method) {
    const metric: { [name: string]: unknown } = { address, method }
    const attributes: { [name: string]: string } = {}
    return {
      putAttribute(name, text) {
        attributes[name] = text
      },
      setHttpResponseCode(code) {
        metric.responseCode = code
      },
      setResponseContentType(type) {
        metric.contentType = type
      },
      start: async () => {},
      stop: () => call('perf', 'stop', [{ ...metric, attributes }], () => {}),
    }
  },
}
