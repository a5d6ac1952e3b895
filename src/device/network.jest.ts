import axios, { AxiosError, AxiosHeaders, CanceledError } from 'axios'
import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'

import type { Network } from '@/device/network'
import { answerRequest } from '@/device/preview/answerRequests'
import { call } from '@/device/preview/call'
import { settings } from '@/device/preview/settings'

export const network: Network = {
  adapter: (config) =>
    call('network', 'request', [config.method, config.url], async () => {
      if (!settings().online) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config)
      return settle(await Promise.race([respond(config), aborted(config)]))
    }),
}

async function respond(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const { pathname, searchParams } = new URL(axios.getUri(config), 'http://localhost')
  const headers = Object.entries(AxiosHeaders.from(config.headers).toJSON())
  const {
    status = 200,
    headers: answered = {},
    body,
  } = await answerRequest({
    method: (config.method ?? 'get').toUpperCase(),
    path: pathname,
    query: Object.fromEntries(searchParams),
    headers: Object.fromEntries(headers.map(([name, value]) => [name.toLowerCase(), String(value)])),
    body: parsed(config.data),
  }).catch((error: unknown) => {
    const { message, code } =
      error instanceof Error ? { code: undefined, ...error, message: error.message } : {}
    throw new AxiosError(message, typeof code === 'string' ? code : AxiosError.ERR_NETWORK, config)
  })
  // As it comes over the wire: axios' own steps turn text into records.
  const data = body === undefined || typeof body === 'string' ? (body ?? '') : JSON.stringify(body)
  return { data, status, statusText: '', headers: new AxiosHeaders(answered), config, request: {} }
}

function aborted({ signal }: InternalAxiosRequestConfig): Promise<never> {
  return new Promise((_, reject) => {
    const cancel = () => reject(new CanceledError())
    if (signal?.aborted) cancel()
    else signal?.addEventListener?.('abort', cancel)
  })
}

function settle(response: AxiosResponse) {
  const { status, config, request } = response
  if (!config.validateStatus || config.validateStatus(status)) return response
  const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE
  throw new AxiosError(`Request failed with status code ${status}`, code, config, request, response)
}

function parsed(data: unknown): unknown {
  if (typeof data !== 'string') return data
  try {
    return JSON.parse(data)
  } catch {
    return data
  }
}
