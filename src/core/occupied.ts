const occupations = new Set<object>()

/**
 * Marks that the user is in the middle of something: a sheet is open, or a request runs that may move money.
 * Gives the way to end it.
 */
export function occupy(): () => void {
  const occupation = {}
  occupations.add(occupation)
  return () => void occupations.delete(occupation)
}

/** What comes by itself, an offer or a reminder, stays away as long. */
export function isOccupied(): boolean {
  return occupations.size > 0
}
