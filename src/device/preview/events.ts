import type { PhoneEvent } from '@/device/preview/types'

type EventOf<T> = PhoneEvent & { type: T }

const listeners = new Set<(event: PhoneEvent) => void>()

/** Calls `f` for every event of this type; returns the function that ends this. */
export function onPhoneEvent<T extends PhoneEvent['type']>(
  type: T,
  f: (event: EventOf<T>) => void,
): () => void {
  const listener = (event: PhoneEvent) => {
    if (isOfType(event, type)) f(event)
  }
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export function sendPhoneEvent(event: PhoneEvent): void {
  for (const listener of [...listeners]) listener(event)
}

function isOfType<T extends PhoneEvent['type']>(event: PhoneEvent, type: T): event is EventOf<T> {
  return event.type === type
}
