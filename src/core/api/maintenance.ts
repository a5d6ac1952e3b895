import type { AxiosInstance } from 'axios'

import type { AppDispatch } from '@/store'

import { setMaintenance } from '../applicationSlice'
import { APIError } from '../errors'

/** What the service answers to everything while it is being worked on. */
export interface MaintenanceBody {
  maintenance: true
  status: 'maintenance'
  message?: unknown
}

export function isMaintenanceBody(body: unknown): body is MaintenanceBody {
  if (typeof body !== 'object' || body === null) return false
  const { maintenance, status } = body as Partial<MaintenanceBody>
  return maintenance === true && status === 'maintenance'
}

/** The service has not acted. The maintenance screen says it all: the error has no message. */
export class MaintenanceError extends APIError {}

const watched = new WeakSet<AxiosInstance>()

/** Turns the maintenance screen on as soon as any answer says so. The answer itself passes on unchanged. */
export function setupMaintenanceInterceptor(client: AxiosInstance, dispatch: AppDispatch): void {
  if (watched.has(client)) return
  watched.add(client)

  const look = (body: unknown) => {
    if (!isMaintenanceBody(body)) return
    const message = typeof body.message === 'string' ? body.message : null
    dispatch(setMaintenance({ active: true, message }))
  }
  client.interceptors.response.use(
    (response) => {
      look(response.data)
      return response
    },
    (failure) => {
      look(failure?.response?.data)
      throw failure
    },
  )
}
