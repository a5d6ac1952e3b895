import { record } from '@/device/preview/calls'
import { appEnded } from '@/device/preview/lifetime'
import { settings } from '@/device/preview/settings'

/** One call of a stand-in: recorded, failed or held back where a fault is set for it, otherwise answered. */
export async function call<T>(
  service: string,
  operation: string,
  args: unknown[],
  answer: () => T | Promise<T>,
): Promise<T> {
  record(service, operation, args)
  const fault = faultOf(service, operation)
  if (fault === 'hang' || appEnded()) return new Promise(() => {})
  if (fault) throw fault
  return answer()
}

/** The fault set for an operation, else for its whole service. */
export function faultOf(service: string, operation: string): Error | 'hang' | undefined {
  const { faults } = settings()
  const fault = faults[`${service}.${operation}`] ?? faults[service]
  if (fault === undefined || fault === 'hang') return fault
  return Object.assign(new Error(fault.message), fault.code === undefined ? {} : { code: fault.code })
}
