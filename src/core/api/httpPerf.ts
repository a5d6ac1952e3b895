import type { AxiosInstance, AxiosResponse, InternalAxiosRequestConfig } from 'axios'

import { redactString } from '../redact'
import { getState } from '../state'
import { getDataAsyncStorage } from '../storage/asyncStorage'

/** One request, as the performance-monitoring service measures it. */
interface HttpMetric {
  putAttribute(name: string, value: string): void
  setHttpResponseCode(status: number): void
  setResponseContentType(type: string): void
  start(): Promise<unknown>
  stop(): Promise<unknown>
}

type HttpMetricFactory = (address: string, method: string) => HttpMetric

let newHttpMetric: HttpMetricFactory | undefined

/** The start hands in the monitoring service; without one nothing is measured. */
export function setHttpMetricFactory(factory: HttpMetricFactory): void {
  newHttpMetric = factory
}

const measured = new WeakSet<AxiosInstance>()
const metrics = new WeakMap<InternalAxiosRequestConfig, Promise<HttpMetric | undefined>>()

/** Measures every request of the client. A request never waits for the measurement, nor fails with it. */
export function httpPerf(client: AxiosInstance): void {
  if (measured.has(client)) return
  measured.add(client)

  client.interceptors.request.use((request) => {
    metrics.set(
      request,
      startMetric(redactString(request.url ?? ''), (request.method ?? 'get').toUpperCase()),
    )
    return request
  })
  client.interceptors.response.use(
    (response) => {
      void stopMetric(response.config, response)
      return response
    },
    (failure) => {
      void stopMetric(failure?.config, failure?.response)
      throw failure
    },
  )
}

async function startMetric(address: string, method: string): Promise<HttpMetric | undefined> {
  try {
    const metric = newHttpMetric?.(address, method)
    if (!metric) return undefined
    await metric.start()
    // The first requests of a launch go ahead of the account in the store.
    const userId = getState().authStore.userId ?? (await getDataAsyncStorage())?.account?.id
    if (userId) metric.putAttribute('userId', userId)
    return metric
  } catch {
    return undefined
  }
}

async function stopMetric(request?: InternalAxiosRequestConfig, response?: AxiosResponse): Promise<void> {
  const metric = request && (await metrics.get(request))
  if (!metric) return
  try {
    if (response) {
      metric.setHttpResponseCode(response.status)
      const type = response.headers['content-type']
      if (type) metric.setResponseContentType(String(type))
    }
  } catch {}
  try {
    await metric.stop()
  } catch {}
}
