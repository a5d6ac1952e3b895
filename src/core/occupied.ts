import { useSyncExternalStore } from 'react'

const occupations = new Set<object>()
const listeners = new Set<() => void>()

/**
 * Marks that the user is in the middle of something: a sheet is open, or a request runs that may move money.
 * Gives the way to end it.
 */
export function occupy(): () => void {
  const occupation = {}
  occupations.add(occupation)
  tell()
  return () => {
    if (occupations.delete(occupation)) tell()
  }
}

/** What comes by itself, an offer or a reminder, stays away as long. */
export function isOccupied(): boolean {
  return occupations.size > 0
}

export function useIsOccupied(): boolean {
  return useSyncExternalStore(onChange, isOccupied)
}

function onChange(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

function tell(): void {
  for (const listener of [...listeners]) listener()
}
